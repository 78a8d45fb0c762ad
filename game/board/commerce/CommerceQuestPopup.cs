/*
 * Lays out an icon, an amount and a bar above a hint. CommerceQuestViewController fills the item
 * view with economy and ladder, and closes the screen through CloseButton.
 */
namespace Wendlow;

/// What is collected, and a bar that it fills. Only the developer menu opens it.
public sealed class CommerceQuestPopup : AnimationView
{
    readonly Popup _popup;

    public CommerceQuestPopup(ItemVisualsHandle visuals)
    {
        var icon = new Image { DieCut = true, Solid = false, Size = new(220) };
        var amount = new Label { Style = Fonts.Heading, Align = Align.Center };
        var hint = new Label { Text = Terms.Get("CommerceQuest/Hint"), Style = Fonts.Body, Align = Align.Center, Wrap = true };
        var bar = new Bar { Height = 44 };
        // The item view writes to icon, amount and bar through these properties, while Children
        // only places the same objects; whoever replaces one has to change both.
        EventCurrencyItemView = new()
        {
            VisualsHandle = visuals,
            IconImage = icon,
            AmountText = amount,
            SetProgress = new ImageFillSetProgress(fill => bar.Value = fill),
            Children = [new Column(Gaps.M) { Children = [new Row { Justify = Align.Center, Children = [icon] }, amount, bar] }],
        };
        _popup = AddPopup(new Popup(Terms.Get("CommerceQuest/Title")) { Children = [EventCurrencyItemView, hint] });
    }

    public Button CloseButton => _popup.Close;
    public CappedEconomyItemView EventCurrencyItemView { get; }
}
