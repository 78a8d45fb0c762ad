/*
 * Shows a goal as a row: star, score, check mark, chip for exclusive rewards and the reward's
 * cell. The constructor builds these nodes once and ties their looks to two switches. `Init` then
 * sets the content and both switches, so a row can be filled again for another goal.
 */
namespace Wendlow;

/// One goal of a far place and what it brings.
public sealed class StarDestinationRewardsItemView : View
{
    readonly Label _text = new() { Style = Fonts.Heading };
    readonly EconomyItemQuantityViewPool _reward;
    readonly BoolStateChanger _reachedState, _isExclusive;

    public StarDestinationRewardsItemView(ItemVisualsHandle rewardVisuals)
    {
        var cells = new Row();
        var check = new CheckMark();
        var only = new Chip { Text = Terms.Get("StarDestinations/OnlyHere"), Tone = Hues.Event };
        var star = new Image(Icons.EventScore) { Size = new(72), Solid = false };
        var line = new Row(Gaps.S) { Children = [star, _text, check, new Node2D { Grow = 1 }, only, cells] };
        var card = new Card { Radius = Radii.Cell, Padding = new(Gaps.M, Gaps.XS, Gaps.M, Gaps.S), Children = [line] };
        _reward = new(cells, () =>
        {
            var cell = new RewardCell { Size = new(160, 150), Bare = true };
            return new() { VisualsHandle = rewardVisuals, IconImage = cell.IconImage, AmountText = cell.AmountText, Children = [cell] };
        });
        // The first value of each pair is for a goal still ahead, the second for one reached: the
        // check mark appears and the card turns from paper to pale gold.
        _reachedState = new(
            new SetEnabledStateSwitcher(check, false, true),
            new SetColorStateSwitcher(() => card.Tone, tone => card.Tone = tone, Hues.Paper, Hues.Gold.Pale(0.5f)));
        _isExclusive = new(new SetEnabledStateSwitcher(only, false, true));
        Children = [card];
    }

    public void Init(StarDestinationRewardItem tierItem, bool reached)
    {
        var item = tierItem.GetEconomyItem();
        _text.Text = tierItem.Goal.GetPrettyNumber();
        _reachedState.SetState(reached, force: true);
        // A goal without an item gets an empty list, so its row shows the score and no cell.
        _reward.Init(item == null ? [] : new[] { item }, initDirectly: true);
        // Goes by the type name, in any case and at any place in it: "ParisSouvenir" would show
        // the chip. Without an item the comparison gives false and hides it.
        _isExclusive.SetState(item?.TypeName.Contains("souvenir", StringComparison.OrdinalIgnoreCase) == true, force: true);
    }
}
