/*
 * Shows one milestone of the streak as a reward cell above its number of days. The constructor
 * ties the cell's taken look to a state, and Init sets that state, the text and the reward.
 */
namespace Wendlow;

/// A number of days, and the first of the things that they bring.
public sealed class DailyStreakMilestoneItemView : View
{
    readonly Label _text = new() { Style = Fonts.Label, Align = Align.Center };
    readonly EconomyItemView _economyItem;
    readonly BoolStateChanger _reachedState;

    public DailyStreakMilestoneItemView(ItemVisualsHandle visuals)
    {
        var cell = new RewardCell { Size = new(float.NaN, 240), Rarity = Hues.Gold };
        _economyItem = new() { VisualsHandle = visuals, IconImage = cell.IconImage, AmountText = cell.AmountText, Children = [cell] };
        _reachedState = new(new InstantStateSwitcher<bool>(taken => cell.Taken = taken, [false, true]));
        Children = [new Column(Gaps.XS) { Children = [_economyItem, _text] }];
    }

    public void Init(TierItem tierItem, bool reached)
    {
        _text.Text = StreakTexts.Counted("DailyQuestionStreak/Days", tierItem.TierGoal);
        _reachedState.SetState(reached);
        // Only the first reward is shown, and a tier without rewards would throw here.
        _economyItem.Init(tierItem.TierReward.Rewards[0].EconomyItem());
    }
}
