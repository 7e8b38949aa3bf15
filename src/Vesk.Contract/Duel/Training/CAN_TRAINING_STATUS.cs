/*
 * Says whether training is possible, or why not; Ok is 0, so a default value reads as possible.
 */
namespace Vesk.Contract;

public enum CAN_TRAINING_STATUS : short
{
    Ok = 0,
    StadiumNoSupport = 1,
    NotEnoughUserStatus = 2,
    Learned = 256,
}
