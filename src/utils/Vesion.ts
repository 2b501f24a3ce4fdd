import { EventDispatcher } from '../base/EventDispatcher';
import { ByteArray } from '../core/obj/ByteArray';
import type { Bytes } from '../core/obj/ByteArray';
import { L } from './L';
import { loge } from './Log';
import { StringU } from './StringU';

/** Whoever fetches files: the engine's loader in play, a few lines in a test or on the server. */
export interface FileLoader {
  /** Turns the address that code uses into the one that is fetched. */
  formatURL: (address: string) => string;
  /** Gives the bytes of a ".bin" file, or null when they can't be had. */
  load(address: string): Promise<unknown>;
  free(address: string): void;
}

/** A folder with the files of one language. */
interface LanguageFolder {
  path: string;
  /** File with its texts and the list of its files; empty when it has none. */
  pack: string;
  /** The files it holds; unknown until its pack was read. */
  files?: Set<string>;
}

/** Addresses with one of these in them are complete, or belong to the root. */
const COMPLETE = ['?v=', '/share/', 'serverlist', 'ui.json', '.net'];

/** Where every file of the game is fetched from: the language's folder if it has the file, else the common one. */
export class Vesion {
  static readonly LOAD_VESION_COMPLETE = 'LOAD_VESION_COMPLETE';
  /** The texts of the game could not be had. Listeners get a function that tries again. */
  static readonly LOAD_VESION_ERROR = 'LOAD_VESION_ERROR';

  /** Folder of all files that no language has for itself. */
  static defaultPath = '';
  /** Host of the players' pictures on the platform; they are fetched as they stand. */
  static avatarHost = '';
  /** Hears which versions there are: the platform's own pages load files too. */
  static postDataOpen: (record: object) => void = () => {};
  /** Who fetches the files. It must be there before they are loaded. */
  static loader: FileLoader;

  private static asset: string | undefined;
  private static folders: LanguageFolder[] = [];
  private static versions: Record<string, string> = {};
  private static dispatcher = new EventDispatcher();
  private static finish: (address: string) => string = (address) => address;

  /** Address in front of all versioned files. */
  static set assetUrl(address: string) {
    Vesion.asset = address;
  }

  /** Registers a language folder, as the last one or in front of all others. */
  static addSearchPath(path: string, pack = '', front = false): void {
    if (Vesion.folders.some((folder) => folder.files)) loge('Vesion.addSearchPath mast before Vesion.loadVesionFile');
    else Vesion.folders.splice(front ? 0 : Vesion.folders.length, 0, { path, pack });
  }

  /** Calls a function with each language folder until it returns true. */
  static foreachSearchPath(visit: (path: string) => boolean | void): void {
    Vesion.folders.some((folder) => visit(folder.path) === true);
  }

  /** Reads versions and texts and takes over the addresses of the loader. An event tells the end. */
  static async loadVesionFile(name = 'version.bin'): Promise<void> {
    const { loader } = Vesion;
    Vesion.versions = name ? readVersions(await loader.load(name)) : {};
    if (name) loader.free(name);
    Vesion.postDataOpen({ type: 'versionFile', versionFile: Vesion.versions, assetUrl: Vesion.asset });
    if (loader.formatURL !== Vesion.formatURL) {
      Vesion.finish = loader.formatURL;
      loader.formatURL = Vesion.formatURL;
    }
    await Vesion.loadPacks();
  }

  /** The address from which a file is fetched. */
  static formatURL(this: void, address: string, base = ''): string {
    const { asset, defaultPath, avatarHost } = Vesion;
    if (!address || /^([a-z]+:|\/\/)/i.test(address) || COMPLETE.some((part) => address.includes(part)) || (avatarHost && address.includes(avatarHost)))
      return address;
    let path = address.startsWith(base) ? address.slice(base.length) : address;
    if (asset !== undefined && path.startsWith(asset)) {
      path = path.slice(asset.length);
      base = asset;
    }
    path = path.replaceAll('\\', '/');
    if (!defaultPath || !path.startsWith(defaultPath)) path = Vesion.folderOf(path) + path;
    path = Vesion.createVersion(path);
    return Vesion.finish(base === asset && path.startsWith(base) ? path : base + path);
  }

  /** The address of the newest version of a file, if versions have addresses of their own. */
  static createVersion(path: string): string {
    const version = Vesion.versions[path];
    if (!Vesion.asset || !version) return path;
    const name = path.lastIndexOf('/') + 1;
    return `${Vesion.asset}${path.slice(0, name)}${version}_${path.slice(name)}?v=`;
  }

  static on(type: string, listener: (...data: never[]) => void): void {
    Vesion.dispatcher.on(type, listener);
  }

  static once(type: string, listener: (...data: never[]) => void): void {
    Vesion.dispatcher.once(type, listener);
  }

  static off(type: string, listener: (...data: never[]) => void): void {
    Vesion.dispatcher.off(type, listener);
  }

  static event(type: string, ...data: unknown[]): boolean {
    return Vesion.dispatcher.event(type, ...data);
  }

  /** The folder to put in front of a path: none when it has one already. */
  private static folderOf(path: string): string {
    for (const folder of Vesion.folders) {
      if (path.startsWith(folder.path)) return '';
      if (folder.files?.has(path)) return folder.path;
    }
    return Vesion.defaultPath;
  }

  private static async loadPacks(): Promise<void> {
    for (const folder of Vesion.folders) {
      if (!folder.pack || folder.files) continue;
      try {
        const files = L.loadPack((await Vesion.loader.load(Vesion.createVersion(folder.path + folder.pack))) as Bytes);
        folder.files = new Set(
          files
            .split('\r\n')
            .map((line) => line.split(' ')[0])
            .filter(Boolean),
        );
      } catch (error) {
        // Nothing can be said without texts, so whoever shows the start page must know.
        loge(`The texts of ${folder.path} could not be read: ${error}`);
        Vesion.event(Vesion.LOAD_VESION_ERROR, () => Vesion.loadPacks());
        return;
      }
    }
    Vesion.event(Vesion.LOAD_VESION_COMPLETE);
  }
}

/** Versions by path. Without the file there are none, and every file is fetched by its plain name. */
function readVersions(file: unknown): Record<string, string> {
  try {
    const lines = StringU.readZlibData(new ByteArray(file as Bytes)).split('\n');
    return Object.fromEntries(lines.map((line) => line.split(' ')).filter((fields) => fields.length === 2));
  } catch {
    return {};
  }
}
