/*
 * Holds three questions in one popup and shows one at a time. `RatePopupViewController` calls
 * `Init` to begin with the first, and moves `StateChanger` to `GLAD` or `SORRY` by the answer. The
 * view decides nothing itself; it only offers its buttons to the controller.
 */
namespace Wendlow;

/// Asks whether the player likes the game, and then for a rating or for advice.
public sealed class RatePopupView : DOTweenViewPopupAnimation
{
    /// <summary>
    /// The buttons come from property initialisers, which run before this body, so the steps can
    /// already take them.
    /// </summary>
    public RatePopupView()
    {
        var enjoying = Step("smiling-face-with-smiling-eyes", "Rate/Enjoying", EnjoyingNoButton, EnjoyingYesButton);
        var glad = Step("star-struck", "Rate/Glad", RateNoButton, RateYesButton);
        var sorry = Step("thinking-face", "Rate/Sorry", ImproveNoButton, ImproveYesButton);
        glad.Active = false;
        sorry.Active = false;
        // The flags follow the order of `RatePopupViewState`: for `GLAD` they read false, true,
        // false, so only the second step shows. A further state needs another flag in each
        // switcher.
        StateChanger = new(
            new SetEnabledStateSwitcher(enjoying, true, false, false) { EnableImmediately = false },
            new SetEnabledStateSwitcher(glad, false, true, false) { EnableImmediately = false },
            new SetEnabledStateSwitcher(sorry, false, false, true) { EnableImmediately = false });
        Popup = new(Terms.Get("Rate/Title")) { Children = [enjoying, glad, sorry] };
    }

    public enum RatePopupViewState
    {
        ENJOYING = 0,
        GLAD = 1,
        SORRY = 2,
    }

    public StateChanger<RatePopupViewState> StateChanger { get; }
    public Button CloseButton => Popup.Close;
    public Button EnjoyingYesButton { get; } = Answer("Rate/EnjoyingYes", Hues.Go);
    public Button EnjoyingNoButton { get; } = Answer("Rate/EnjoyingNo", Hues.Paper);
    public Button RateYesButton { get; } = Answer("Rate/RateYes", Hues.Go);
    public Button RateNoButton { get; } = Answer("Rate/NotNow", Hues.Paper);
    public Button ImproveYesButton { get; } = Answer("Rate/ImproveYes", Hues.Info);
    /// <summary>
    /// Reads the same as `RateNoButton` but stays a button of its own, because the controller waits
    /// 7 days after this one and 4 after the other.
    /// </summary>
    public Button ImproveNoButton { get; } = Answer("Rate/NotNow", Hues.Paper);

    /// <summary>
    /// Sets the state without animation, so that the popup opens on the first question.
    /// </summary>
    public void Init() => StateChanger.SetState(RatePopupViewState.ENJOYING);

    /// It comes between two rolls, so the key that rolls must not answer it.
    static PushButton Answer(string term, SKColor tone) => new(Terms.Get(term), tone) { Grow = 1, Spends = true };

    /// <summary>
    /// The refusal comes first in the row. Both buttons have the same `Grow`, so neither outweighs
    /// the other.
    /// </summary>
    static Column Step(string picture, string question, Button no, Button yes) => new(Gaps.M)
    {
        Children = [new Explanation(Picture.Shipped(picture), Terms.Get(question)), new Row(Gaps.M) { Children = [no, yes] }],
    };
}
