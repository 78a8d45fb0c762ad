/*
 * Shows one booster's icon and amount in a pill, and can count a second item type along with its
 * own. Init and SetCombinedItemConfig may come in either order: both end in FollowCombined, which
 * subscribes once the economy and the second type are known. Appeared leaves the pill at alpha 0,
 * so it stays unseen until Appear fades it in. Destroyed ends the subscription to the second type.
 */
namespace Wendlow;

/// How many of one booster the player has with her.
public sealed class BoosterItemView : RefreshingEconomyItemView
{
    const float IconSize = 112, FadeSeconds = 0.25f;

    readonly Pill _pill = new(Icons.Shield) { Size = new(190, 88), Anchor = Anchor.Center };
    readonly StateChanger<State> _stateChanger;
    IItemFactory? _combinedItemConfig;
    Action? _stopFollowingCombined;

    public BoosterItemView()
    {
        Size = new(220, 116);
        _pill.Icon.Size = new(IconSize);
        _pill.Amount.Style = Fonts.Heading.In(SKColors.White);
        IconImage = _pill.Icon;
        AmountText = _pill.Amount;
        HasValueStateChanger = new(new SetCanvasGroupAlphaStateSwitcher(_pill.Icon, 0.35f, 1));
        _stateChanger = new(new SetCanvasGroupAlphaStateSwitcher(_pill.Amount, 0.45f, 1));
        Children = [_pill];
    }

    public enum State
    {
        Disabled = 0,
        Enabled = 1,
    }

    /// <summary>
    /// With 3 of its own type and 2 of the second this gives 5. Without an economy the second part
    /// counts as 0.
    /// </summary>
    public override int Amount => base.Amount + (Economy?.AmountOf(_combinedItemConfig) ?? 0);

    /// A second type that counts with the view's own.
    public void SetCombinedItemConfig(IItemFactory? config)
    {
        // Null ends the following of the former type, as FollowCombined then stops after
        // unsubscribing.
        _combinedItemConfig = config;
        FollowCombined();
    }

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        base.Init(economy, itemFactory);
        FollowCombined();
    }

    public void UpdatedCombinedItem(IEconomyItem item, IItemFactory factory) => OnItemUpdated(item, factory);

    public void UpdateState(State state) => _stateChanger.SetStateAnimated(state, this);

    public void Appear(float delay) => Fade(1, delay);

    public void Disappear(float delay) => Fade(0, delay);

    /// A picture that lies where the view's own is, to fly from there.
    public Node2D AddCopy(Picture? icon)
    {
        var copy = Add(new Image(icon) { Solid = false, DieCut = true, Anchor = Anchor.Center, Size = new(IconSize), Layer = Layers.Prizes });
        copy.LayoutNow();
        copy.WorldPosition = _pill.Icon.WorldPosition;
        return copy;
    }

    protected override void Appeared()
    {
        base.Appeared();
        _pill.Alpha = 0;
        _stateChanger.SetState(State.Enabled);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        _stopFollowingCombined?.Invoke();
    }

    void Fade(float alpha, float delay)
    {
        // An earlier fade may still run or wait for its delay; it must not pull the alpha against
        // the new one.
        _pill.StopMoves();
        _pill.FadeTo(alpha, FadeSeconds, Ease.InOutSine, delay);
    }

    void FollowCombined()
    {
        // The old subscription goes first, or a repeated Init would leave two. The field is then
        // cleared, so that an early return leaves nothing for Destroyed to unsubscribe again.
        _stopFollowingCombined?.Invoke();
        _stopFollowingCombined = null;
        if (Economy is not { } economy || _combinedItemConfig is not { } combined)
            return;
        economy.RegisterTypedItemUpdatedCallback(combined, UpdatedCombinedItem);
        // Holds the economy and type of this moment, so the same pair is unsubscribed even when
        // the fields have changed since.
        _stopFollowingCombined = () => economy.UnregisterTypedItemUpdatedCallback(combined, UpdatedCombinedItem);
    }
}
