namespace Wendlow;

/// A step of the reward ladder, locked or open. One that is taken leaves the list.
public sealed class RewardLadderShopItemView : StepRow
{
    readonly BoolStateChanger _unlockedStateChanger;

    public RewardLadderShopItemView(EconomyAssets items) : base(items) => _unlockedStateChanger = new(StepLooks());

    public void SetUnlocked(bool unlocked, bool animated)
    {
        if (animated)
            _unlockedStateChanger.SetStateAnimated(unlocked, this);
        else
            _unlockedStateChanger.SetState(unlocked, force: true);
        SetOpen(unlocked);
    }
}
