namespace Wendlow;

/// How near the next city is: every step of help counts, and in the end the ticket is there.
public sealed class TicketCard : Button
{
    /// For the button that explains the page, which lies over the card's corner in an upright window.
    const float Corner = 76;

    readonly Label _title = new() { Style = Fonts.Label, Grow = 1 };
    readonly Image _ticket = new(Icons.Ticket) { DieCut = true, Solid = false, Size = new(110) };
    readonly Label _count = new() { Style = Fonts.Number };
    readonly Card _card;

    public TicketCard()
    {
        var progress = new Column { Grow = 1, Children = [new Row(Gaps.S) { Children = [_title, _count] }, Slider] };
        Slider.Add(Highlight);
        Slider.Add(FillParticles);
        Slider.Updated += _ => FillParticles.Anchor = Anchor.At(Slider.Share, 0.5f);
        Children = [Middle, _card = new() { Children = [new Row(Gaps.M) { Children = [progress, _ticket] }] }];
    }

    public string Title { get => _title.Text; set => _title.Text = value; }

    /// Off in a city whose happy locals have no ticket to give.
    public bool ShowsTicket { get => _ticket.Active; set => _ticket.Active = value; }

    public ProgressSlider Slider { get; } = new() { Height = 42 };
    public Particles FillParticles { get; } = new(Bursts.Sparkles with { Rate = 24 }) { Anchor = Anchor.Left, Radius = 24, Active = false };

    /// A frame round the bar only: the lesson that shows it has one round the whole card.
    public Node2D Highlight { get; } =
        new Sketch((canvas, area) => canvas.Rim(SKRect.Inflate(area, 4, 4), area.Height / 2 + 4, Hues.Gold, 8)) { Active = false };

    /// For a lesson's frame, which leaves room around what it shows: the cards below begin close by, and the button over the corner stays out.
    public Node2D Middle { get; } = new() { Anchor = Anchor.Fill, Solid = false };

    public void SetProgress(int done, int total)
    {
        Slider.Set(done, total);
        Count(done);
    }

    /// The bar swings on its way there, and the number doesn't.
    public void Count(int done) => _count.Text = $"{done}/{(int)Slider.Max}";

    protected override void FitWindow()
    {
        _card.Padding = new(Gaps.M, Gaps.XS, Canvas.Wide ? Gaps.M : Corner, Gaps.S + 8);
        Middle.Margins = new(Gaps.S, Gaps.S, Canvas.Wide ? Gaps.S : Corner, Gaps.S);
    }
}
