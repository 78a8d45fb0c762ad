/*
 * Draws one tier of the scale as a chip with its height and a cell with its reward. `Init` fills
 * it and puts it back to not reached; `SetReached` then turns it gold and ticks it.
 */
namespace Wendlow;

/// A height on the scale, and beside it what waits there.
public sealed class AirLiftEconomyItemView : EconomyItemView
{
    readonly Chip _meterText = new() { Width = 170, Tone = Hues.Night };
    readonly LoadableImage _loadableImage = new() { Fit = Fit.Inside, Solid = false, Active = false };
    readonly BoolStateChanger _reachedState;

    public AirLiftEconomyItemView(ItemVisualsHandle rewardVisuals)
    {
        var cell = new RewardCell { Size = new(132, 148), Rarity = Hues.Info };
        var check = cell.Add(new CheckMark { Anchor = Anchor.TopRight, Pivot = new(0.7f) });
        cell.Add(_loadableImage, at: 0).Margins = Gaps.S;
        VisualsHandle = rewardVisuals;
        IconImage = cell.IconImage;
        AmountText = cell.AmountText;
        Pivot = new(0, 0.5f);
        // The left edge is pinned to the scale, so moving it by half the chip's 170, which is 85,
        // brings the middle of the chip onto the scale.
        Offset = new(-_meterText.Width / 2, 0);
        Children = [new Row(Gaps.S) { Children = [_meterText, cell] }];
        _reachedState = new(
            new SetEnabledStateSwitcher(check, false, true),
            new SetColorStateSwitcher(() => _meterText.Tone, tone => _meterText.Tone = tone, Hues.Night, Hues.Gold),
            new SetColorStateSwitcher(() => cell.Rarity ?? Hues.Info, tone => cell.Rarity = tone, Hues.Info, Hues.Gold));
    }

    public StarDestinationRewardItem? TierItem { get; private set; }

    public void Init(StarDestinationRewardItem tierItem, int meters)
    {
        TierItem = tierItem;
        _meterText.Text = AirLiftTiers.Metres(meters);
        // The views come from a pool and may still be gold from an earlier use. This has to come
        // before `SetReached`, which animates from here.
        _reachedState.SetState(false, force: true);
        // Needs a tier whose item the game knows; `AirLiftTiers.Read` leaves out the others.
        Init(tierItem.GetEconomyItem()!);
        AmountText!.Active = Amount > 1;
        // A souvenir has its picture loaded by path, in place of the icon. For other items this is
        // null, and the path is cleared with it.
        var souvenir = tierItem.ItemTypeName.GetItemFactory() as SouvenirItemConfig;
        _loadableImage.SetImagePath(souvenir?.Visuals.ImageURL);
        _loadableImage.Active = souvenir != null;
        // Only ever hides the icon: if `Init` has switched it off, it stays off.
        IconImage!.Active &= souvenir == null;
    }

    public void SetReached() => _reachedState.SetStateAnimated(true, this);
}
