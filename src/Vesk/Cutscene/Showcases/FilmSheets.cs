namespace Vesk.Cutscene;

// The order of the storyboards.

sealed class FilmOfARound() : FilmSheet("Films00Round", "DemoTussle_Off_Blue_High", "DemoShoot_Red_R", "DemoGoal_1025", "DemoCelebration_02");

sealed class FilmsBefore() : FilmSheet("Films01Before", "Demo_StageView_Day", "DemoEntry", "DemoEntryVS", "DemoTeamViewWE", "DemoBackKickOff_Pre", "DemoBackKickOff_OF", "DemoBackKickOff_DF");

sealed class FilmsFaceOff() : FilmSheet("Films02FaceOff", "DemoFace_Keep", "DemoFace_KeepRight", "DemoFace_Forward", "DemoFace_Back", "DemoFace_ToRight", "DemoFace_FromRight");

sealed class FilmsAttackerWins() : FilmSheet("Films03AttackerWins", "DemoTussle_Off_Red_Low", "DemoTussle_Off_Red_High", "DemoTussle_Off_Blue_Low", "DemoTussle_Off_Blue_High", "DemoTussle_Off_Yellow_Low", "DemoTussle_Off_Yellow_High");

sealed class FilmsDefenderWins() : FilmSheet("Films04DefenderWins", "DemoTussle_Def_Red_Low", "DemoTussle_Def_Red_High", "DemoTussle_Def_Blue_Low", "DemoTussle_Def_Blue_High", "DemoTussle_Def_Yellow_Low", "DemoTussle_Def_Yellow_High");

sealed class FilmsShots() : FilmSheet("Films05Shots", "DemoShoot_Placed_R", "DemoShoot_Red_R", "DemoShoot_Blue_R", "DemoShoot_Yellow_R", "DemoShoot_SPDefault_R_01", "DemoShoot_Red_L");

sealed class FilmsAttackingSkills() : FilmSheet("Films06AttackingSkills", "DemoSkill_Shoot_R", "DemoSkill_Dribble_R", "DemoSkill_Past_R", "DemoSkill_Pass_R", "DemoSkill_Shoot_L");

sealed class FilmsDefendingSkills() : FilmSheet("Films07DefendingSkills", "DemoSkill_Tackle_R", "DemoSkill_Block_R", "DemoSkill_Charge_R", "DemoSkill_Defense_R", "DemoSkill_Keeper_R", "DemoSkill_Tackle_L");

sealed class FilmsGoal() : FilmSheet("Films08Goal", "DemoGoal_1025", "DemoGoalIn_Wall", "DemoMiss_Saved", "DemoMiss_Bar", "DemoMiss_Post", "DemoMiss_Over");

sealed class FilmsFeelings() : FilmSheet("Films09Feelings", "DemoCelebration_03", "DemoCelebration_04", "DemoCelebration_05", "DemoWin", "DemoLose", "Demo3vs3_Lose", "DemoPlayerGet");

sealed class FilmsTraining() : FilmSheet("Films10Training", "DemoTrainingLiftingEnter", "DemoTrainingLifting1", "DemoTrainingLifting2", "DemoTrainingShootEnter", "DemoTrainingShoot1", "DemoTrainingResultSuccess", "DemoTrainingResultFailed");

sealed class FilmsRetry() : FilmSheet("Films11Retry", "DemoRetry_1045", "DemoRetry_1046", "DemoRetry_1047", "DemoRetry_1049", "DemoRetry_1051");
