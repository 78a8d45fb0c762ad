namespace Wendlow;

/// The aeroplane crosses the sky, and the next city comes into view.
public sealed class FlightView : DOTweenViewFadeAnimation
{
    const float Seconds = 3;

    readonly Image _city = new() { Solid = false, Fit = Fit.Cover };
    readonly Ribbon _name = new() { Anchor = Anchor.Top, Offset = new(0, 56) };
    readonly Label _country = new() { Style = Fonts.Heading, Align = Align.Center };
    readonly Image _plane = new(Picture.Shipped("airplane")) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(300), Angle = -7 };
    readonly Card _card;

    public FlightView()
    {
        (Solid, WaitForAnimations) = (true, true);
        Children =
        [
            new Table(),
            _card = new Card
            {
                Anchor = Anchor.Center,
                Width = Sizes.Popup - 120,
                Padding = new(Gaps.M, 84, Gaps.M, Gaps.M),
                Children = [new RoundedFrame { Height = 500, Children = [_city] }, _country],
            },
            _plane,
        ];
        _card.Add(new Node2D { Free = true, Anchor = Anchor.Top, Height = 0, Children = [_name] });
    }

    public void Init(CityConfig city)
    {
        (_name.Text, _country.Text, _city.Picture) = (city.CityName, city.CountryName, city.Icon);
        (_card.Scale, _plane.Offset) = (Vector2.Zero, new(-900, -700));
    }

    /// Completes when the city is reached.
    public Task Fly()
    {
        _plane.OffsetTo(new(900, 700), Seconds, Ease.InOutSine);
        _card.ScaleTo(1, 0.6f, Ease.OutBack, delay: Seconds * 0.4f);
        return Game.Delay((int)(Seconds * 1000), Game.RunToken);
    }
}
