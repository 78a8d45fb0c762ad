/*
 * Shows labels in their styles, alphabets and markup, and what becomes of texts that outgrow their
 * space. Line makes a plain label, On lays a label on a coloured card, and Page centres the rows
 * in a column on one card. Text is used for plain strings and Markup for strings whose tags are to
 * be read.
 */
namespace Gallery.Samples;

/// What labels can say, and how they bear texts that are too long.
static class TextSamples
{
    const string Long = "Answer questions about the city, help its locals, collect what it is famous for and fly on.";

    public static Node2D Styles() => Page(
        Line("Title", Fonts.Title), Line("Heading", Fonts.Heading), Line("Label", Fonts.Label), Line("Body", Fonts.Body), Line("Small", Fonts.Small),
        On(Hues.Go, new Label { Text = "On colour", Style = Fonts.Title.On(Hues.Go) }),
        On(Hues.Gold, new Label { Text = "On gold", Style = Fonts.Title.On(Hues.Gold) }),
        On(Hues.Night, new Label
        {
            Text = "Golden letters",
            Style = Fonts.Title.In(Hues.Gold.Pale(0.7f), Hues.Night) with { Feet = Hues.Legendary, Shadow = SKColors.Black.Fade(0.4f) }
        }));

    /// <summary>
    /// Goes through the ways of running out of room: two titles without Wrap, a text that wraps
    /// with free height, the same text three times in a height of 170, and one word too long for a
    /// line that offers no space to break at.
    /// </summary>
    public static Node2D TooLong() => Page(
        On(Hues.Info, new Label { Text = "A title that shrinks until it fits", Style = Fonts.Title.On(Hues.Info) }),
        On(Hues.Info, new Label { Text = Long, Style = Fonts.Title.On(Hues.Info) }),
        new Label { Text = Long, Style = Fonts.Body, Wrap = true },
        new Label { Text = $"{Long} {Long} {Long}", Style = Fonts.Body, Wrap = true, Height = 170 },
        new Label { Text = "Llanfairpwllgwyngyllgogerychwyrndrobwllllantysiliogogogoch", Style = Fonts.Label, Wrap = true });

    /// <summary>
    /// Stacked accents, Devanagari, Cyrillic, Greek and East Asian letters all use the one label
    /// style, so missing glyphs or clipped marks stand out.
    /// </summary>
    public static Node2D LettersOfTheWorld() => Page(
        [.. new[] { "Łódź, Kraków, Þingvellir", "São Paulo, Curaçao, Zürich", "Hà Nội, Đà Nẵng", "दिल्ली, मुंबई", "Москва, Αθήνα", "東京, 서울, 北京" }
            .Select(it => Line(it, Fonts.Label))]);

    /// <summary>
    /// The number of a sprite tag is an index into Inlays: 0 is the cash, 1 the dice. Escape keeps
    /// the tag in the player's name from being read as one, so it appears as typed and does not
    /// change the size.
    /// </summary>
    public static Node2D TagsAndPictures() => Page(
        new Label { Markup = "<b>Bold</b>, <color=#E8354E>red</color>, <size=70%>small</size>, <voffset=12>up</voffset>", Style = Fonts.Body },
        new Label { Markup = "<sprite=0> 150 and <sprite=1> 3", Inlays = [Icons.Cash, Icons.Dice], Style = Fonts.Label },
        On(Hues.Go, new Label { Markup = "Help for <sprite=0> 150", Inlays = [Icons.Cash], Style = Fonts.Heading.On(Hues.Go) }),
        Line("🇫🇷 Paris, 🇯🇵 Tokyo ✈️ 🎲 👍", Fonts.Label),
        new Label { Markup = Label.Escape("A player called <size=900%>"), Style = Fonts.Label },
        new Label { Text = "99 cash", Style = Fonts.Label with { Strike = true } });

    static Label Line(string text, TextStyle style) => new() { Text = text, Style = style };

    /// <summary>
    /// Changes the label it is given and returns the card around it. The caller passes the same hue
    /// to the text style where the letters should suit the background.
    /// </summary>
    static Node2D On(SKColor tone, Label label)
    {
        label.Align = Align.Center;
        return new Card { Tone = tone, Children = [label] };
    }

    static Card Page(params Node2D[] rows) => new(Gaps.M) { Anchor = Anchor.Center, Width = 900, Children = rows };
}
