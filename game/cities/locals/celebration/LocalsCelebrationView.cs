namespace Wendlow;

/// The whole city turns out: its picture, everybody who was helped jumping in front of it, and the ticket that they give the player.
public sealed class LocalsCelebrationView : DOTweenViewFadeAnimation
{
    const float PersonSize = 230;

    readonly BigHeaderText _header = new(size: 130)
    {
        Anchor = Anchor.Center,
        Offset = new(0, 610),
        Width = 1020,
        Autoplay = true,
        Duration = 0.5f,
        AppearStyle = AnimatedTMPTextArcAppearStyle.CenterOut,
    };

    readonly LoadingBackgroundImage _picture = new() { Solid = false, Fit = Fit.Cover };
    readonly Node2D _crowd = new() { Anchor = Anchor.Center, Offset = new(0, -90), Size = new(Canvas.Width, PersonSize) };
    readonly Image _ticket = new(Icons.Ticket) { Solid = false, DieCut = true, Anchor = Anchor.Center, Offset = new(0, -400), Size = new(300) };
    readonly Label _words = Line(Fonts.Heading, -610);
    readonly Label _hint = Line(Fonts.Body, -780);
    readonly ItemViewPool<Image> _people;
    readonly Card _postcard;

    public LocalsCelebrationView()
    {
        _people = new(_crowd, () => new() { Solid = false, DieCut = true, Anchor = Anchor.Center, Size = new(PersonSize) });
        _postcard = new() { Anchor = Anchor.Center, Offset = new(0, 170), Width = 900, Children = [new RoundedImage { Height = 520, Children = [_picture] }] };
        _header.SetGraphics(BigHeaderText.Golden);
        Children =
        [
            new Cover(),
            new Rays { Anchor = Anchor.Center, Offset = new(0, 150), Size = new(1900) },
            _postcard, _crowd, _header, _ticket, _words, _hint, ContinueButton,
        ];
    }

    public override bool IsPopup => true;
    public Button ContinueButton { get; } = new() { Margins = new(-2000, 0), Shortcuts = [Key.Enter, Key.Space] };

    /// `next` is where the ticket leads; there is none after the last city. With `fliesOn` the click takes her there.
    public void Init(CityConfig city, CityConfig? next, bool fliesOn)
    {
        var locals = city.HelpCityPersonItemConfigs;
        _header.SetText(Terms.Format("CityCelebration/Header", city.CityName));
        _picture.Init(WendlowManager.StoredImageCache, city.BackgroundImageReference);
        _words.Text = next == null ? Terms.Get("HelpCityPerson/WorldHappy") : Terms.Format("HelpCityPerson/TicketReady", next.CityName);
        _hint.Text = next != null && fliesOn ? Terms.Format("CityCelebration/FlyOn", next.CityName) : Terms.Get("CityCelebration/Continue");
        _ticket.Picture = next == null ? Picture.Shipped("globe-showing-europe-africa") : Icons.Ticket;
        _people.SetForEach(locals.Index(), (local, person) =>
        {
            person.Picture = local.Item.Visuals.PersonImage;
            person.Offset = new((local.Index - (locals.Count - 1) / 2f) * PersonSize * 0.85f, 0);
            PopUp(person, 0.4f + 0.1f * local.Index);
        });
        _postcard.Angle = -14;
        _postcard.TurnTo(3, 0.6f, Ease.OutBack);
        PopUp(_postcard, 0);
        PopUp(_ticket, 1.3f);
        PopUp(_words, 1.5f);
        PopUp(_hint, 2.2f);
    }

    protected override void Update()
    {
        var time = (float)Game.Time;
        var people = _people.GetItemViews();
        for (var i = 0; i < people.Count; i++)
        {
            people[i].Shift = new(0, 46 * Math.Max(0, MathF.Sin(time * 7 - i * 0.9f)));
            people[i].Angle = 5 * MathF.Sin(time * 3.5f + i * 2);
        }
        _ticket.Angle = 8 + 4 * MathF.Sin(time * 2);
    }

    static void PopUp(Node2D node, float delay)
    {
        node.Scale = Vector2.Zero;
        node.ScaleTo(1, 0.4f, Ease.OutBack, delay);
    }

    static Label Line(TextStyle style, float y) =>
        new() { Style = style.In(SKColors.White, Hues.Ink), Align = Align.Center, Anchor = Anchor.Center, Offset = new(0, y), Width = 1000 };
}
