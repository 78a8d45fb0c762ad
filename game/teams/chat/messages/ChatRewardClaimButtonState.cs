namespace Wendlow;

/// The looks of the button on a shared reward.
public enum ChatRewardClaimButtonState
{
    Claimable,
    Claimed,
    MyMessage,
}
