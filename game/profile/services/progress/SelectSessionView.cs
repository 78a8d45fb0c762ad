/*
 * Lays out the popup in which the local and the cloud journey stand next to each other, each with
 * a name, cash, a city and a button of its own. The view holds no logic:
 * `SelectSessionViewController` writes the labels, waits for the buttons and switches `Trouble` on
 * when a link has failed. The popup's own close button is off, so the ways out are the two choices
 * and, once `Trouble` shows, `LaterButton`.
 */
namespace Wendlow;

/// Two journeys side by side, of which she keeps one.
public sealed class SelectSessionView : AnimationView
{
    public SelectSessionView()
    {
        var question = new Label { Text = Terms.Get("Progress/Question"), Style = Fonts.Body, Wrap = true, Align = Align.Center };
        var sides = new Grid
        {
            Columns = 2,
            Gap = new(Gaps.M),
            Children =
            [
                Side("Progress/Local", LocalUsername, LocalCash, LocalCity, SelectLocal),
                Side("Progress/Cloud", CloudUsername, CloudCash, CloudCity, SelectCloud),
            ],
        };
        // `Trouble` is created inactive by its initialiser, so what is added here stays hidden
        // until the controller activates the column.
        Trouble.Add(new Label { Text = Terms.Get("Progress/Failed"), Style = Fonts.Body.In(Hues.Alert), Wrap = true, Align = Align.Center });
        Trouble.Add(LaterButton);
        AddPopup(new(Terms.Get("Progress/Title")) { Close = { Active = false }, Children = [question, sides, Trouble] });
    }

    public Label LocalUsername { get; } = new() { Style = Fonts.Label, Align = Align.Center };
    public Label LocalCash { get; } = Fact();
    public Label LocalCity { get; } = Fact();
    public PushButton SelectLocal { get; } = Choice("Progress/Keep");
    public Label CloudUsername { get; } = new() { Style = Fonts.Label, Align = Align.Center };
    public Label CloudCash { get; } = Fact();
    public Label CloudCity { get; } = Fact();
    public PushButton SelectCloud { get; } = Choice("Progress/Take");

    /// Shown once the service has failed her: a way out without a choice.
    public Column Trouble { get; } = new(Gaps.S) { Active = false };

    public PushButton LaterButton { get; } = new(Terms.Get("Progress/Later"), Hues.Paper) { Height = Sizes.SmallButton };

    static Label Fact() => new() { Style = Fonts.Body, Grow = 1 };

    // Neither is the main button: no key makes this choice.
    static PushButton Choice(string term) => new(Terms.Get(term), Hues.Info) { Height = Sizes.SmallButton, Rests = true };

    /// <summary>
    /// The labels and the button come from the properties, whose initialisers have run before the
    /// constructor's body. The controller therefore writes to the same instances that are placed
    /// here.
    /// </summary>
    static Hollow Side(string title, Label name, Label cash, Label city, PushButton button) => new()
    {
        Padding = Gaps.M,
        Children =
        [
            new Label { Text = Terms.Get(title), Style = Fonts.Small, Align = Align.Center },
            name,
            Line("dollar-banknote", cash),
            Line("world-map", city),
            button,
        ],
    };

    static Row Line(string picture, Label text) =>
        new(Gaps.S) { Children = [new Image(Picture.Shipped(picture)) { DieCut = true, Solid = false, Size = new(64) }, text] };
}
