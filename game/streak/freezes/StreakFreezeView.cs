/*
 * Shows one of three messages about missed days, with the buttons that fit it. The constructor
 * builds all three columns once, and Status switches them on and off. Init sets the status, then
 * fills the texts of the saved message or those of the other two. StreakFreezeViewController calls
 * it after spending freezes and before ending a lost streak, so the amount left is already reduced
 * and the length of the streak can still be read.
 */
namespace Wendlow;

/// Days were missed: freezes have saved the streak, still could, or it is over.
public sealed class StreakFreezeView : PopupShopView
{
    readonly Label _freezesUsedText = Headline(), _offerDaysAmtText = Headline(), _lostDaysAmtText = Headline();
    readonly Label _freezesLeftText = Message();
    readonly Label _iconAmountText =
        new() { Style = Fonts.Prize, Align = Align.Center, Size = new(160, 100), Anchor = Anchor.At(0.66f, 0.2f), Pivot = new(0.5f) };

    public StreakFreezeView(ItemVisualsHandle cells) : this(new Column(), cells)
    {
    }

    /// <summary>
    /// The offer shows the very column that the base class is given. It is made in the public
    /// constructor because both need the same instance.
    /// </summary>
    StreakFreezeView(Column rows, ItemVisualsHandle cells) : base(rows, cells)
    {
        var saved = new Column(Gaps.S) { Children = [Sign(Icons.Freeze, Hues.Info, _iconAmountText), _freezesUsedText, _freezesLeftText] };
        var offer = new Column(Gaps.S) { Children = [Sign(Icons.Streak, Hues.Gold), _offerDaysAmtText, Message("StreakFreeze/Offer"), rows, StartOverButton] };
        var lost = new Column(Gaps.S) { Children = [Sign(Picture.Shipped("candle"), null), _lostDaysAmtText, Message("StreakFreeze/Lost")] };
        // The values follow the order of FreezePopupStatus: None, Saved, Offer, Lost. Continue is
        // hidden only for an offer, where she buys or starts over instead.
        Status = new(
            new SetEnabledStateSwitcher(saved, false, true, false, false),
            new SetEnabledStateSwitcher(offer, false, false, true, false),
            new SetEnabledStateSwitcher(lost, false, false, false, true),
            new SetEnabledStateSwitcher(ContinueButton, true, true, false, true));
        Popup = new() { Children = [saved, offer, lost, ContinueButton] };
    }

    public enum FreezePopupStatus
    {
        None,
        Saved,
        Offer,
        Lost,
    }

    public StateChanger<FreezePopupStatus> Status { get; }
    /// <summary>
    /// Property initialisers run before the constructor's body, so this button and the next can
    /// already be placed there.
    /// </summary>
    public PushButton StartOverButton { get; } = new(Terms.Get("StreakFreeze/StartOver"), Hues.Paper) { Height = Sizes.SmallButton, Rests = true };
    public PushButton ContinueButton { get; } = new(Terms.Get("StreakFreeze/Continue"));

    public void Init(FreezePopupStatus status, int freezesLeft, int freezesUsed)
    {
        Status.SetState(status);
        // The name of the status is part of the term: Saved looks up "StreakFreeze/SavedTitle".
        // Renaming a member therefore needs new terms.
        Popup.Title = status == FreezePopupStatus.None ? "" : Terms.Get($"StreakFreeze/{status}Title");
        if (status != FreezePopupStatus.Saved)
        {
            // Offer and Lost both show this length, so both labels are filled and Status decides
            // which is seen.
            var days = WendlowUserDataManager.SizeOfLastStreak();
            _offerDaysAmtText.Text = StreakTexts.InARow(days);
            _lostDaysAmtText.Text = StreakTexts.Days(days);
            return;
        }
        _freezesUsedText.Text = StreakTexts.Counted(freezesUsed > 1 ? "DailyQuestionStreak/SubTextPlural" : "DailyQuestionStreak/SubTextSingle", freezesUsed);
        _freezesLeftText.Text = Terms.Format("StreakFreeze/Left", freezesLeft);
        _iconAmountText.Text = $"-{freezesUsed}";
    }

    static Label Headline() => new() { Style = Fonts.Heading, Align = Align.Center, Wrap = true };

    /// <summary>
    /// Without a term the label starts empty and gets its text in Init.
    /// </summary>
    static Label Message(string? term = null) =>
        new() { Text = term == null ? "" : Terms.Get(term), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };

    static Node2D Sign(Picture icon, SKColor? light, params IReadOnlyList<Node> more) => new()
    {
        Height = 300,
        Children =
        [
            new Rays { Tone = light ?? Hues.Sand, Size = new(380), Anchor = Anchor.Center },
            new Image(icon) { DieCut = true, Solid = false, Size = new(250), Anchor = Anchor.Center },
            .. more,
        ],
    };
}
