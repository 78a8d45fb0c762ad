using static Olvix.ButtonTemplate;

namespace Gallery.Samples;

/// Small things that come and go while a screen is open.
static class WidgetSamples
{
    public static Node2D Loading()
    {
        var early = new LoadingIcon { Free = true };
        var late = new LoadingIcon { Size = new(260) };
        var view = new OnShown(() =>
        {
            early.SetLoading(true);
            early.SetLoading(false);
            early.SetLoading(true);
            late.SetLoading(true);
        });
        view.Add(new Column(Gaps.L) { Anchor = Anchor.Center, Width = 600, Children = [new Card { Height = 300, Children = [early] }, late] });
        return view;
    }

    public static Node2D Badges() => new Card(Gaps.M)
    {
        Anchor = Anchor.Center,
        Width = 700,
        Children = [new Row(Gaps.M) { Children = [.. new[] { "1", "12", "1000", "!", "", "NEW", "+" }.Select(Badge)] }],
    };

    public static Node2D Carousel() => new Carousel
    {
        Anchor = Anchor.Center,
        Size = new(1000, 700),
        Pages = [.. Enumerable.Range(1, 5)
            .Select(page => new Node2D { Children = [new Card { Margins = Gaps.M,
                Children = [new Label { Text = $"Offer {page}", Style = Fonts.Title, Align = Align.Center }] }] })],
    };

    public static Node2D ButtonsThatChangeTheirColour()
    {
        var rows = Enum.GetValues<ButtonColor>().Where(color => color != ButtonColor.Custom).Select(color =>
        {
            var button = new PushButton(color.ToString(), Hues.Paper) { Width = Sizes.ButtonWidth };
            var look = new BoolStateChanger(new SetButtonColorStateSwitcher(button, button.Add(new ButtonTemplate(button)), ButtonColor.Gray, color));
            button.Clicked += () => look.SetStateAnimated(!look.CurrentState, button);
            look.SetState(true);
            return button;
        });
        return new Column(Gaps.M) { Anchor = Anchor.Center, Width = Sizes.ButtonWidth, Children = [.. rows] };
    }

    /// A click plays it again.
    public static Node2D Checkmark()
    {
        var mark = new AnimatedCheckmark();
        var button = new SimpleButton { Children = [mark] };
        button.OnClick += () => mark.ShowAndCollapseIntoAnOrbOfPower().Forget();
        return new OnShown(() => new Timeline(mark).At(1, button.Clicked)) { Children = [button] };
    }

    internal static NotificationItem Badge(string text)
    {
        var badge = new NotificationItem();
        badge.SetNotification(text, condition: true);
        if (text == "+")
            badge.Template.SetOverrideColor(NotificationTemplate.TemplateColor.Green);
        return badge;
    }
}
