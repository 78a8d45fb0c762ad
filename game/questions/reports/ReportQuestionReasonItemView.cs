/*
 * Shows one reason as a row and keeps its tick and the player's own words. Init binds the row to a
 * reason and clears it. A click changes nothing here: it only tells the registered callbacks, and
 * a listener has to call Select to tick the row. Reason then joins the bound reason and the typed
 * words for sending.
 */
namespace Wendlow;

/// A reason with a box to tick. "Other" has room for the player's own words.
public sealed class ReportQuestionReasonItemView : Column, IClickableItemView, ITypedObject
{
    public const string Other = "Other";

    readonly TickButton _button = new();
    readonly Field _freeText = new(Terms.Get("ReportQuestion/Hint")) { MaxLength = 200, Active = false };
    ReportQuestionReason _reason = new();
    Action<IClickableItemView>? _onClickAction;

    public ReportQuestionReasonItemView() : base(Gaps.S)
    {
        Children = [_button, _freeText];
        _button.Clicked += () => Guard.CallAll(_onClickAction, this);
    }

    public Button Button => _button;
    public CheckMark Checkmark => _button.Checkmark;
    public bool Selected { get; private set; }
    public bool IsOther => _reason.Reason == Other;
    public string TypeName => nameof(ReportQuestionReason);

    /// As the service wants to have it.
    public string Reason => _freeText.Active ? $"{_reason.Reason}:{_freeText.Text}" : _reason.Reason;

    /// <summary>
    /// _reason has to be set before Select runs, which reads it through IsOther.
    /// </summary>
    public void Init(ReportQuestionReason reason)
    {
        _reason = reason;
        _button.Label.Text = reason.I2Reason;
        _freeText.Text = "";
        Select(false);
    }

    public void Select(bool selected)
    {
        Selected = selected;
        Checkmark.Active = selected;
        // Draw picks the colours of the box from Checkmark.Active, so it must run again after that
        // has changed.
        _button.Redraw();
        // Reason looks at this flag too. Unticking keeps the typed text but takes it out of the
        // result: "Other:typo" becomes "Other".
        _freeText.Active = selected && IsOther;
        _freeText.Alpha = 0;
        _freeText.FadeTo(1, 0.2f);
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    /// <summary>
    /// Drops all callbacks at once, not a single one.
    /// </summary>
    public void UnregisterCallback() => _onClickAction = null;

    /// Its box is square, since several may be ticked.
    sealed class TickButton : VistrelButton
    {
        const float BoxSize = 56;

        public TickButton()
        {
            Height = Sizes.SmallButton;
            OnClickTriggerEffect = PlayAudioTriggerEffect.Click;
            Children = [Label, Checkmark];
        }

        public Label Label { get; } = new() { Style = Fonts.Label, Margins = new(BoxSize + 2 * Gaps.M, 0, Gaps.M, 0) };
        /// <summary>
        /// The mark is 48 in a box of 56 and starts 4 further in, which leaves 4 on either side.
        /// </summary>
        public CheckMark Checkmark { get; } = new() { Anchor = Anchor.Left, Offset = new(Gaps.M + 4, 0), Size = new(BoxSize - 8) };

        protected override void Draw(SKCanvas canvas)
        {
            var box = SKRect.Create(Gaps.M, Area.MidY - BoxSize / 2, BoxSize, BoxSize);
            Surface.Hollow(Hues.Sand, Radii.Cell).Draw(canvas, Area);
            canvas.Box(box, 12, Checkmark.Active ? Hues.Go : Hues.Paper);
            canvas.Rim(box, 12, Checkmark.Active ? Hues.Go : Hues.Board, 4);
        }
    }
}
