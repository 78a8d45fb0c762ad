/*
 * A gift cell outside the sequence, whose item view is dimmed to 0.45 while it is not available.
 */
namespace Wendlow;

/// The day's extra gift, which needs none of the others.
public sealed class DailyShortRewardItemFree : ProductRow
{
    readonly BoolStateChanger _stateChanger;

    public DailyShortRewardItemFree(EconomyAssets items) : base(items, onPaper: true)
    {
        ((Hollow)Ground).Tone = Hues.Gold.Pale(0.5f);
        // It counts as available until `Setup` or `AnimateState` says otherwise.
        _stateChanger = new(new SetCanvasGroupAlphaStateSwitcher(ItemView!, 0.45f, 1)) { CurrentState = true };
    }

    public void Setup(bool available) => _stateChanger.SetState(available);

    public void AnimateState(bool available) => _stateChanger.SetStateAnimated(available, this);
}
