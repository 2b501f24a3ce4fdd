/** Each title has so many grades, which are counted anew in it. */
const GRADES = 5;

/** The number of a grade within its title. */
export const gradeNumber = (grade: number): number => ((grade - 1) % GRADES) + 1;
