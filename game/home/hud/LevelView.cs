namespace Wendlow;

/// The player's face with her level. The ring round it fills up to the next one: not when points are earned, but when they have flown here.
public sealed class LevelView : TieredEconomyItemView
{
    readonly ProgressRing _ring = new();
    readonly ProfileIconItemView _face = new() { Anchor = Anchor.Center, Size = new(104) };

    /// `visuals` says where points fly.
    public LevelView(ItemVisualsHandle visuals)
    {
        VisualsHandle = visuals;
        Children = [_ring, _face];
        AnimateUpdate = true;
        AnimateAmountDuration = 0.6f;
        SetProgress = new ImageFillSetProgress(share => _ring.Value = share);
        MoveTargetScript = _face.Add(new MoveTargetScript());
    }

    protected override void SetAmountText(int amount)
    {
        base.SetAmountText(amount);
        var level = TierConfig?.TiersReached(amount) ?? 0;
        _face.Level = level > 0 ? level.ToString() : "";
    }
}
