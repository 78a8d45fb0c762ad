/*
 * Draws one station of a reward track, either from a streak tier or from a star destination. Both
 * Init methods keep their item and pass its goal and rewards to Fill, which does the common work.
 * A locked station shows its card in the given tone; an unlocked one shows a check mark and pale
 * rewards. Unlock makes that change for a station already in view.
 */
namespace Wendlow;

/// A station on the track of the streak or of a far place: what it brings, and below that the number at which it is reached.
public sealed class DailyStreakRewardView : View
{
    /// <summary>
    /// The height holds the card of 148 and the knot of 56, with 12 left between them.
    /// </summary>
    public const float CellWidth = 160, FullHeight = 216, KnotHeight = 56;

    readonly Chip _tierText = new() { Height = KnotHeight, MinWidth = KnotHeight, Anchor = Anchor.Bottom };
    readonly Row _rows = new() { Align = Align.Center, Justify = Align.Center };
    readonly EconomyItemQuantityViewPool _reward;
    readonly BoolStateChanger _lockedState;

    public DailyStreakRewardView(ItemVisualsHandle visuals, SKColor tone)
    {
        var size = new Vector2(CellWidth, 148);
        var waiting = new RewardCell { Size = size, Anchor = Anchor.Top, Rarity = tone };
        var taken = new RewardCell { Size = size, Anchor = Anchor.Top };
        _rows.Size = size;
        _rows.Anchor = Anchor.Top;
        _reward = new(_rows, () => Reward(visuals, size.Y));
        var check = new CheckMark { Anchor = Anchor.Top, Offset = new(0, -42) };
        // The first value of each pair is for unlocked, the second for locked, since the state is
        // a bool that answers "locked".
        _lockedState = new(
            new SetEnabledStateSwitcher(waiting, false, true),
            new SetEnabledStateSwitcher(check, true, false),
            new SetCanvasGroupAlphaStateSwitcher(_rows, 0.45f, 1),
            new SetColorStateSwitcher(() => _tierText.Tone, color => _tierText.Tone = color, Hues.Play, Hues.Board));
        Size = new(CellWidth, FullHeight);
        Children = [taken, waiting, _rows, check, _tierText];
    }

    public TierItem? RewardTier { get; private set; }
    public StarDestinationRewardItem? StarDestinationRewardItem { get; private set; }

    /// Its goal, by which a track marks what it has paid.
    public int TierIndex { get; private set; }

    public Node2D EconomyItemTransform => _rows;

    public void Init(TierItem? tierItem, int tierIndex, bool locked)
    {
        RewardTier = tierItem;
        Fill(tierIndex, tierItem?.TierGoal, tierItem?.TierReward.EconomyItems() ?? [], locked);
    }

    public void Init(StarDestinationRewardItem? tierItem, int tierIndex, bool locked)
    {
        StarDestinationRewardItem = tierItem;
        // An item without a reward gives an empty list, and the station still shows its goal.
        Fill(tierIndex, tierItem?.Goal, tierItem?.GetEconomyItem() is { } item ? [item] : [], locked);
    }

    public Task Unlock()
    {
        this.Punch(0.1f, 0.4f, vibrato: 1);
        _lockedState.SetState(false);
        // The punch is not waited for, so a caller goes on while it still plays.
        return Task.CompletedTask;
    }

    /// The view of one reward. Several share the cell of a station.
    static EconomyItemQuantityView Reward(ItemVisualsHandle visuals, float height)
    {
        var cell = new RewardCell { Bare = true, Size = new(float.NaN) };
        return new() { VisualsHandle = visuals, IconImage = cell.IconImage, AmountText = cell.AmountText, Height = height, Children = [cell] };
    }

    void Fill(int tierIndex, int? goal, List<IEconomyItem> items, bool locked)
    {
        TierIndex = tierIndex;
        // A station without a goal turns transparent instead of inactive. The old text and rewards
        // stay in it, unseen, until the next Init with a goal.
        Alpha = goal == null ? 0 : 1;
        if (goal == null)
            return;
        _tierText.Text = goal.Value.GetPrettyNumber();
        _lockedState.SetState(locked, force: true);
        _reward.Init(items, initDirectly: true);
        // The rewards share the width evenly: two get 80 each.
        foreach (var row in _reward.ItemViews)
            row.Width = CellWidth / items.Count;
    }
}
