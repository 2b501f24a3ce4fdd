/* The numbers with which the server describes its changes. Block flags combine; a record has one operation and one value type. */

/** The object is new: all its values follow. */ export const OBJ_OPT_NEW = 1;
/** The object is gone. */ export const OBJ_OPT_DELETE = 2;
/** Whole slots follow. */ export const OBJ_OPT_UPDATE = 4;
/** Single changes follow. */ export const OBJ_OPT_BINLOG = 8;
/** A short id stands for the guid. */ export const OBJ_OPT_U_GUID = 16;

export const OPT_SET = 1;
export const OPT_UNSET = 2;
export const OPT_ADD = 4;
export const OPT_SUB = 8;

export const TYPE_UINT32 = 0;
export const TYPE_UINT16 = 1;
export const TYPE_UINT8 = 2;
export const TYPE_BIT = 3;
/** Defined, but never sent. @public */ export const TYPE_UINT64 = 4;
export const TYPE_INT32 = 5;
export const TYPE_STRING = 6;
export const TYPE_INT16 = 7;
/** Defined, but never sent. @public */ export const TYPE_INT8 = 8;
export const TYPE_FLOAT = 9;
export const TYPE_DOUBLE = 10;

/** An ordinary record. */ export const ATOMIC_OPT_RESULT_NO = 0;
/** Apply only if the slot still holds the old value. */ export const ATOMIC_OPT_RESULT_TRY = 1;
export const ATOMIC_OPT_RESULT_OK = 2;
export const ATOMIC_OPT_RESULT_FAILED = -1;
