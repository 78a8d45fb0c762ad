namespace Wendlow;

/// How near the next city is: every step of help counts, and in the end the ticket is there.
public sealed class TicketCard : Card
{
    readonly Label _title = new() { Style = Fonts.Label };
    readonly Bar _bar = new() { Height = 42 };
    readonly Image _ticket = new(Icons.Ticket) { DieCut = true, Solid = false, Size = new(110) };
    int _done, _total = 1;
    Tween? _filling;

    public TicketCard() : base(Gaps.S)
    {
        Padding = new(Gaps.M, Gaps.XS, Gaps.M, Gaps.S + 8);
        Children = [new Row(Gaps.M) { Children = [new Column { Grow = 1, Children = [_title, _bar] }, _ticket] }, TravelButton];
    }

    /// Flies on, or back to where the journey goes on.
    public PushButton TravelButton { get; } = new("", Hues.Play) { Active = false, Spends = true };

    /// Where what was earned flies.
    public Node2D Target => _ticket;

    public void Show(string title, string travel)
    {
        _title.Text = title;
        if (travel != "" && !TravelButton.Active && Shown)
        {
            TravelButton.Scale = Vector2.Zero;
            TravelButton.ScaleTo(1, 0.4f, Ease.OutBack);
        }
        TravelButton.Text = travel;
        TravelButton.Active = travel != "";
    }

    public void SetProgress(int done, int total)
    {
        _filling?.Stop();
        _done = done;
        _total = total;
        ShowBar(done);
    }

    public async Task AnimateProgress(int done)
    {
        _filling?.Stop();
        var from = _bar.Value * _total;
        _done = done;
        _filling = new Tween(this, from, done, 0.6f, ShowBar, Ease.InOutBack);
        await _filling.Ended;
        _ticket.Punch(0.15f, 0.3f);
    }

    void ShowBar(float done)
    {
        _bar.Value = done / Math.Max(1, _total);
        _bar.Text = $"{_done}/{_total}";
    }
}
