/*
 * Draws one step of a sequence as locked, current or completed. `ShowSteps` derives each state
 * from the number of steps taken, and `Setup` or `AnimateState` applies it. Both end in `Follow`,
 * so the link and the buy button change at once even when the look is animated.
 */
namespace Wendlow;

/// One of the day's gifts, with a link to the next.
public class DailyShortRewardItem : StepRow
{
    readonly StateChanger<ItemState> _stateChanger;
    readonly Sketch _slider = new((canvas, area) => canvas.Box(area, Gaps.XS, Hues.Gold))
    {
        Free = true,
        Anchor = Anchor.BottomLeft,
        Offset = new(Gaps.S + 63, -Gaps.S - 4),
        Size = new(24, Gaps.S + 8),
    };

    public DailyShortRewardItem(EconomyAssets items) : base(items)
    {
        _stateChanger = new(StepLooks());
        Add(_slider);
    }

    /// <summary>
    /// The order must match the values in `StepLooks`: locked, open, taken.
    /// </summary>
    public enum ItemState
    {
        LOCKED,
        CURRENT,
        COMPLETED,
    }

    /// <summary>
    /// With 2 taken, steps 0 and 1 are completed, 2 is current and 3 is locked. With 4 of 4 taken
    /// none is current.
    /// </summary>
    public static ItemState StateOf(int step, int taken) => step < taken ? ItemState.COMPLETED : step == taken ? ItemState.CURRENT : ItemState.LOCKED;

    /// All gifts that have a turn, in their order.
    public static void ShowSteps(IReadOnlyList<DailyShortRewardItem> gifts, int taken, bool animate)
    {
        // The last gift gets no link, since no step follows it.
        foreach (var (step, gift) in gifts.Index())
            if (animate)
                gift.AnimateState(StateOf(step, taken), step < gifts.Count - 1);
            else
                gift.Setup(StateOf(step, taken), step < gifts.Count - 1);
    }

    public void Setup(ItemState state, bool sliderVisible)
    {
        _stateChanger.SetState(state);
        Follow(state, sliderVisible);
    }

    public void AnimateState(ItemState state, bool sliderVisible)
    {
        _stateChanger.SetStateAnimated(state, this);
        Follow(state, sliderVisible);
    }

    void Follow(ItemState state, bool sliderVisible)
    {
        _slider.Active = sliderVisible;
        SetOpen(state == ItemState.CURRENT);
    }
}
