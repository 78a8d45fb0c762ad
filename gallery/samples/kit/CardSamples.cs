/*
 * Composes five gallery pages out of cards, popups and smaller widgets, with the values written in
 * place as fixed texts and numbers. Every method is a single expression that returns a new tree,
 * so the pages share no state and can be opened in any order. Progress alone leans on another
 * samples class, WidgetSamples, for its badges.
 */
namespace Gallery.Samples;

/// Cards and what lies on them.
static class CardSamples
{
    /// <summary>
    /// Only the body text sets Wrap, so it alone is told to break into lines within the card.
    /// Letters such as Ł, Ø, Č and Đ show whether the fonts cover them.
    /// </summary>
    public static Node2D Texts() => new Card
    {
        Anchor = Anchor.Center,
        Width = 940,
        Children =
        [
            new Label { Text = "Welcome to Kraków", Style = Fonts.Title },
            new Label { Text = "For which event did it open?", Style = Fonts.Heading },
            new Label { Text = "Captain Lefèvre", Style = Fonts.Label },
            new Label { Text = "A bigger oven would feed the street, and Łódź, Ørsted, Čapek and Đorđe would all have their bread before breakfast",
                Style = Fonts.Body, Wrap = true },
            new Label { Text = "27 of 30 members", Style = Fonts.Small },
        ],
    };

    public static Node2D Popup() => new Popup("Daily gift")
    {
        Children =
        [
            new Row(Gaps.M)
            {
                // The four cells differ in state: two have a rarity, the cash leaves it unset, and
                // the shield is already taken. Amount is a text, so a number has to be formatted
                // before it gets here.
                Justify = Align.Center,
                Children =
                [
                    new RewardCell { Icon = Icons.Dice, Amount = "10", Rarity = Hues.Rare },
                    new RewardCell { Icon = Icons.Cash, Amount = "600" },
                    new RewardCell { Icon = Icons.GoldenCrate, Amount = "1", Rarity = Hues.Legendary },
                    new RewardCell { Icon = Icons.Shield, Amount = "1", Taken = true },
                ],
            },
            new PushButton("Claim"),
        ],
    };

    public static Node2D Nothing() => new Popup("My team")
    {
        Children = [new Emptiness(Icons.Team, "No team yet", "Travel together: ask for dice, share gifts and win the weekly chest.", "Find a team")],
    };

    /// <summary>
    /// A bar's Value and Text are set separately, and nothing here derives one from the other: 31
    /// of 50 is 0.62, so whoever changes one must change the other. The second bar has no text and
    /// shows a fill that is almost empty.
    /// </summary>
    public static Node2D Progress() => new Card(Gaps.M)
    {
        Anchor = Anchor.Center,
        Width = 900,
        Children =
        [
            new Bar { Height = 44, Value = 0.62f, Text = "31/50" },
            new Bar { Value = 0.05f, Tone = Hues.Go },
            new Steps { Done = 3, Total = 5 },
            new Row(Gaps.S) { Children = [new Chip { Text = "Hard", Tone = Hues.Event }, new Chip { Text = "Rome", Tone = Hues.Sand },
                WidgetSamples.Badge("3"), WidgetSamples.Badge("!"), WidgetSamples.Badge("NEW")] },
            new Row(Gaps.M) { Children = [new Pill(Icons.Cash, plus: true) { Text = "14,200" }, new Pill(Icons.Dice) { Text = "35/60" },
                new Pill(Icons.Shield) { Text = "2/3" }] },
            new Row(Gaps.M)
            {
                Children =
                [
                    new Avatar { Size = new(148), Face = Picture.Shipped("woman-curly-hair"), Level = "12" },
                    new Avatar { Size = new(148), Face = Picture.Shipped("man-curly-hair-dark"), Level = "108", Ring = Hues.Gold,
                        Flag = Picture.Shipped("flag:pt"), Tone = Hues.Info },
                    new Avatar { Face = Picture.Shipped("old-woman-light"), Tone = Hues.Mythic },
                ],
            },
        ],
    };

    /// <summary>
    /// Rays and crate are both centred in the same node, so their middles coincide, and the rays,
    /// 500 across against 240, stand out around the crate.
    /// </summary>
    public static Node2D SpeechAndSigns() => new Column(Gaps.L)
    {
        Anchor = Anchor.Center,
        Width = 900,
        Children =
        [
            new Ribbon("Rome"),
            new Ribbon("A place with a name that is much too long") { Tone = Hues.Event },
            new Bubble("My oven is too small!") { Width = 400, Tip = new(-40, 60) },
            new Node2D { Height = 500, Children = [new Rays { Anchor = Anchor.Center, Size = new(500) },
                new Image(Icons.GoldenCrate) { DieCut = true, Anchor = Anchor.Center, Size = new(240) }] },
        ],
    };
}
