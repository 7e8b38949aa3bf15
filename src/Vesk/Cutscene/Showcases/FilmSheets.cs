/*
 * Declares sheets of cut-scene films as pure data: every class passes a fixed sheet name and a
 * list of scene keys to the FilmSheet constructor and adds no behaviour. The sheet name is a
 * string of its own, so renaming a class doesn't change it, and the two-digit number keeps the
 * names in sequence when they are sorted as text. A key may stand on more than one sheet, as
 * DemoGoal_1025 does on 00 and 08.
 */
namespace Vesk.Cutscene;

// All scenes, in the order in which a duel shows them.

sealed class FilmOfARound() : FilmSheet("Films00Round", "DemoTussle_Off_Blue_High", "DemoShoot_Red_R", "DemoGoal_1025", "DemoCelebration_02");

sealed class FilmsBefore() : FilmSheet("Films01Before", "Demo_StageView_Day", "DemoEntry", "DemoEntryVS", "DemoTeamViewWE", "DemoBackKickOff_Pre", "DemoBackKickOff_OF", "DemoBackKickOff_DF");

sealed class FilmsFaceOff() : FilmSheet("Films02FaceOff", "DemoCameraOff", "DemoFace_Keep", "DemoFace_Forward", "DemoFace_ToRight", "DemoRetry_1045_Pre", "DemoRetry_1045", "DemoCameraDef");

/// <summary>
/// Covers three colours at two heights, so six films. The defender's sheet mirrors it with Def in
/// place of Off.
/// </summary>
sealed class FilmsAttackerWins() : FilmSheet("Films03AttackerWins", "DemoTussle_Off_Red_Low", "DemoTussle_Off_Red_High", "DemoTussle_Off_Blue_Low", "DemoTussle_Off_Blue_High", "DemoTussle_Off_Yellow_Low", "DemoTussle_Off_Yellow_High");

sealed class FilmsDefenderWins() : FilmSheet("Films04DefenderWins", "DemoTussle_Def_Red_Low", "DemoTussle_Def_Red_High", "DemoTussle_Def_Blue_Low", "DemoTussle_Def_Blue_High", "DemoTussle_Def_Yellow_Low", "DemoTussle_Def_Yellow_High");

/// <summary>
/// The right-sided variants come first; a single _L key stands in for the left side, as on both
/// skill sheets.
/// </summary>
sealed class FilmsShots() : FilmSheet("Films05Shots", "DemoShoot_Placed_R", "DemoShoot_Red_R", "DemoShoot_Blue_R", "DemoShoot_Yellow_R", "DemoShoot_SPDefault_R_01", "DemoShoot_Red_L");

sealed class FilmsAttackingSkills() : FilmSheet("Films06AttackingSkills", "DemoSkill_Shoot_R", "DemoSkill_Dribble_R", "DemoSkill_Past_R", "DemoSkill_Pass_R", "DemoSkill_Shoot_L");

sealed class FilmsDefendingSkills() : FilmSheet("Films07DefendingSkills", "DemoSkill_Tackle_R", "DemoSkill_Charge_R", "DemoSkill_Block_R", "DemoSkill_Defense_R", "DemoSkill_Keeper_R", "DemoSkill_Tackle_L");

sealed class FilmsGoal() : FilmSheet("Films08Goal", "DemoGoal_1025", "DemoGoalIn_Wall", "DemoMiss_Saved", "DemoMiss_Bar", "DemoMiss_Post", "DemoMiss_Over", "DemoMiss_Wide");

sealed class FilmsFeelings() : FilmSheet("Films09Feelings", "DemoCelebration_02", "DemoCelebration_03", "DemoCelebration_04", "DemoCelebration_05", "DemoWin", "DemoLose", "DemoPlayerGet");

sealed class FilmsTraining() : FilmSheet("Films10Training", "DemoTrainingLiftingEnter", "DemoTrainingLifting1", "DemoTrainingShootEnter", "DemoTrainingShoot1", "DemoTrainingResultSuccess", "DemoTrainingResultFailed");

sealed class FilmsMoreTraining() : FilmSheet("Films11MoreTraining", "DemoTrainingLiftingStandby", "DemoTrainingLifting2", "DemoTrainingShootStandby");

sealed class FilmsStreetBattle() : FilmSheet("Films12StreetBattle", "DemoEntryWE", "DemoTeamViewVS", "Demo3vs3_Win", "Demo3vs3_Lose", "DemoGoal_1026", "DemoGoalIn_Net");

sealed class FilmsMoreFaceOffs() : FilmSheet("Films13MoreFaceOffs", "DemoFace_KeepRight", "DemoFace_KeepLeft", "DemoFace_Back", "DemoFace_FromRight", "DemoFace_ToLeft", "DemoFace_FromLeft");

/// <summary>
/// Each _Pre scene stands directly before the scene with the same number, so that the two are seen
/// as one sequence.
/// </summary>
sealed class FilmsRetryAfterSave() : FilmSheet("Films14RetrySavedBar", "DemoRetry_1046_Pre", "DemoRetry_1046", "DemoRetry_1047_Pre", "DemoRetry_1047", "DemoRetry_1048_Pre", "DemoRetry_1048");

sealed class FilmsRetryAfterMiss() : FilmSheet("Films15RetryOver", "DemoRetry_1049_Pre", "DemoRetry_1049", "DemoRetry_1050_Pre", "DemoRetry_1050");

sealed class FilmsRetryAfterPost() : FilmSheet("Films16RetryPost", "DemoRetry_1051_Pre", "DemoRetry_1051", "DemoRetry_1052_Pre", "DemoRetry_1052");

/// <summary>
/// The same scene appears twice and differs only in the suffix after "#", so both of its variants
/// can be compared side by side.
/// </summary>
sealed class FilmsOpenings() : FilmSheet("Films17Openings", "DemoTussle_Off_Red_Low#1", "DemoTussle_Off_Red_Low#2", "DemoTussle_Def_Blue_Low#1", "DemoTussle_Def_Blue_Low#2", "DemoShoot_Red_R#1", "DemoShoot_Red_R#2");

/// <summary>
/// The last key has no "#2" partner here, unlike the three pairs before it.
/// </summary>
sealed class FilmsMoreOpenings() : FilmSheet("Films18MoreOpenings", "DemoGoal_1025#1", "DemoGoal_1025#2", "DemoMiss_Saved#1", "DemoMiss_Saved#2", "DemoCelebration_02#1", "DemoCelebration_02#2", "DemoShoot_SPDefault_R_01#1");
