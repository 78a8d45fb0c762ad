/*
 * Builds one of two forms, chosen for good in the constructor: a round marker with number and
 * check mark, or a row of rewards filled through RewardsViewPool. PiggyBankTiersInfoView creates
 * both forms and places them.
 */
namespace Wendlow;

/// A tier of the bank, either as its marker on the bar or as its rewards beside it.
public sealed class PiggyBankTierItemView : Node2D
{
    public const float RewardsHeight = 190;

    const float MarkerSize = 96;

    readonly BigHeaderText _number = new(size: 60) { Align = Align.Center, Anchor = Anchor.FillAcross };
    readonly CheckMark _checkMark = new() { Anchor = Anchor.BottomRight, Offset = new(14, -10), Size = new(48) };
    readonly RoundedImage _disc = new() { CornerRadius = MarkerSize / 2 };

    public PiggyBankTierItemView(ItemVisualsHandle visuals, bool isMarker)
    {
        var rewards = new Row(Gaps.M) { Justify = Align.Center };
        RewardsViewPool = new(rewards, () => ItemTemplates.Reward(visuals));
        Size = isMarker ? new(MarkerSize) : new(float.NaN, RewardsHeight);
        // Only the chosen parts become children; the others exist all the same, so SetUnlocked
        // runs on a rewards cell too but shows nothing.
        Children = isMarker ? [_disc, _number, _checkMark] : [rewards];
    }

    public EconomyItemQuantityViewPool RewardsViewPool { get; }

    public void SetUnlocked(int number, bool unlocked)
    {
        _number.SetText($"{number}");
        _number.SetGraphics(unlocked ? BigHeaderText.Golden : BigHeaderText.White);
        _checkMark.Active = unlocked;
        _disc.Color = unlocked ? Hues.Gold : Hues.Board;
    }
}
