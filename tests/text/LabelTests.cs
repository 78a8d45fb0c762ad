namespace Tests.Text;

public sealed class LabelTests : IDisposable
{
    const string Long = "Answer questions about the city, help its locals, and fly on to the next one";
    static readonly TextStyle Body = new("baloo-2", 36, SKColors.Black);

    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_hidden_label_knows_its_size_and_lines()
    {
        var label = new Label { Text = Long, Style = Body };
        var wide = label.Measure(float.PositiveInfinity);
        label.Wrap = true;
        var narrow = label.Measure(wide.X / 2.5f);
        // A line of this font is 1.16 times as high as its size.
        Assert.Equal(36 * 1.16f, wide.Y, 2);
        Assert.Equal(3 * wide.Y, narrow.Y, 2);
        label.Width = wide.X / 2.5f;
        Assert.Equal(3, label.LineCount);
        Assert.Equal(Long.Length, Enumerable.Range(0, 3).Sum(label.CharsOnLine));
    }

    [Fact]
    public void The_caret_goes_to_a_new_line_before_anything_stands_there()
    {
        var label = new Label { Style = Body, Wrap = true, AlignDown = Align.Start, Size = new(600, 300) };
        Show(label);
        foreach (var (text, line) in new[] { ("", 0), ("\n", 1), ("Rome", 0), ("Rome\n", 1), ("Rome\n\n", 2), ("Rome\nParis", 1) })
        {
            label.Text = text;
            var caret = label.CaretAt(text.Length);
            Assert.Equal((line, text.EndsWith('\n')), ((int)MathF.Round(caret.Top / caret.Height), caret.Left == 0 && text != ""));
        }
    }

    [Theory]
    [InlineData(1.1f, false, 1)]
    [InlineData(0.75f, false, 1)]
    [InlineData(0.5f, true, 1)]
    [InlineData(0.3f, false, 4)]
    [InlineData(0.2f, true, 2)]
    public void What_does_not_fit_shrinks_and_is_cut_at_last(float width, bool cut, int lines)
    {
        var label = new Label { Text = Long, Style = Body, Wrap = lines > 1 };
        label.Size = label.Measure(float.PositiveInfinity) * new Vector2(width, lines);
        Show(label);
        Assert.Equal(cut, label.Overflows);
        Assert.Equal(cut ? [Long] : [], Label.Cut);
    }

    [Theory]
    [InlineData(Long, ' ')]
    // The three dots stand instead of the full stop.
    [InlineData("Roll. Step. Answer. Help. Collect. Fly. Land. Look. Rest. Pack. Go on. Roll. Step. Answer. Help. Collect. Fly. Land. Look. Rest.", '.')]
    public void Several_lines_are_cut_between_two_words(string text, char cut)
    {
        var label = new Label { Text = text, Style = Body, Wrap = true, MaxLines = 2, AutoSize = (36, 36) };
        for (label.Width = 300; label.Width < 500; label.Width += 10)
            Assert.Equal(cut, text[label.CharsOnLine(0) + label.CharsOnLine(1) - 1]);
    }

    [Theory]
    [InlineData("What is this crescent-shaped pastry called?", 2, "pastry called?")]
    [InlineData("Roll!\nEvery step and every right answer earns you cash", 0, "answer earns you cash")]
    public void No_word_is_left_alone_below_a_text_around_a_middle(string text, int maxLines, string last)
    {
        var label = new Label { Text = text, Style = Body, Wrap = true, MaxLines = maxLines, Align = Align.Center };
        label.Width = label.Measure(float.PositiveInfinity).X * 0.9f;
        Assert.Equal(last.Length, label.CharsOnLine(label.LineCount - 1));
        label.Align = Align.Start;
        Assert.Equal(text.Split(' ')[^1].Length, label.CharsOnLine(label.LineCount - 1));
    }

    [Fact]
    public void A_text_around_a_middle_breaks_behind_its_hyphen_and_never_behind_a_letter()
    {
        var label = new Label { Text = "Löffelmacher-Diamant", Style = Body, Wrap = true, Align = Align.Center };
        label.Width = label.Measure(float.PositiveInfinity).X * 0.75f;
        Assert.Equal("Löffelmacher-".Length, label.CharsOnLine(0));
    }

    [Fact]
    public void A_word_that_shrinks_to_its_line_takes_no_second_one()
    {
        var label = new Label { Text = "Sightseeing", Style = Body };
        var whole = label.Measure(float.PositiveInfinity);
        label.Wrap = true;
        Assert.InRange(label.Measure(whole.X * 0.85f).Y, whole.Y * 0.7f, whole.Y);
    }

    [Fact]
    public void Letters_of_all_languages_are_drawn()
    {
        // Letters that no font has all become the same box.
        var box = Look('\uFFFF');
        foreach (var text in new[] { "Łódź", "Søren", "Hà Nội", "हिन्दी" })
        {
            Assert.True(Ink(new() { Text = text, Style = Body }) > 300, text);
            Assert.DoesNotContain(text, letter => char.IsLetter(letter) && Look(letter).SequenceEqual(box));
        }

        byte[] Look(char letter)
        {
            using var picture = Drawn(new() { Text = $"{letter}", Style = Body, Size = new(80) });
            return picture.Bytes;
        }
    }

    [Fact]
    public void Capitals_stand_in_the_middle()
    {
        using var picture = Drawn(new() { Text = "HEH", Style = Body with { Size = 100 }, Size = new(300, 200) });
        var rows = Enumerable.Range(0, 200).Where(y => Enumerable.Range(0, 300).Any(x => Inked(picture.GetPixel(x, y)))).ToArray();
        Assert.Equal(100, (rows[0] + rows[^1]) / 2f, 2f);
    }

    [Fact]
    public void An_unchanged_label_is_drawn_without_new_objects()
    {
        var label = new Label { Text = Long, Style = Body with { Rim = SKColors.Red }, Wrap = true, Width = 900 };
        Show(label);
        using var surface = SKSurface.Create(new SKImageInfo(1080, 200));
        var canvas = surface.Canvas;
        label.DrawTo(canvas);
        var before = GC.GetAllocatedBytesForCurrentThread();
        label.DrawTo(canvas);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Theory]
    [InlineData("<b>A</b> <color=#ff0000>B</color> <size=50%>C</size>", "A B C")]
    [InlineData("<color=#FF000080>A<voffset=-2.5>B", "AB")]
    [InlineData("<i>A</i> <color=red> < 5 <b", "<i>A</i> <color=red> < 5 <b")]
    [InlineData("A</b></size>", "A")]
    [InlineData("<sprite=0> 5 <sprite=7>", "_ 5 ")]
    [InlineData("🇫🇷 Paris ✈️🎲", "_ Paris __")]
    public void Markup_reads_its_tags_and_leaves_the_rest(string markup, string letters)
    {
        var label = new Label { Markup = markup, Style = Body, Inlays = [Picture.Shipped("game-die")] };
        Assert.Equal(letters.Length, label.Glyphs.Count);
        label.Markup = Label.Escape(markup);
        Assert.Equal(new Label { Text = markup, Style = Body }.Glyphs.Count, label.Glyphs.Count);
    }

    [Fact]
    public void Letters_move_by_themselves_until_the_text_changes()
    {
        var label = new Label { Text = "HI IH", Style = Body with { Size = 100 }, Size = new(400, 300) };
        using var before = Drawn(label);
        Assert.Equal([true, true, false, true, true], label.Glyphs.Select(glyph => glyph.Visible));
        label.Glyphs[0].Offset = new(0, 90);
        label.Glyphs[4].Scale = 0;
        using var after = Drawn(label);
        Assert.Equal(LeftmostInk(before) with { Y = LeftmostInk(before).Y - 90 }, LeftmostInk(after));
        label.Text = "HI  IH";
        label.Text = "HI IH";
        using var again = Drawn(label);
        Assert.Equal(LeftmostInk(before), LeftmostInk(again));
    }

    [Fact]
    public void A_letter_that_fades_keeps_the_colours_that_run_through_it()
    {
        var label = new Label { Text = "I", Style = Body with { Size = 100, Color = SKColors.Red, Feet = SKColors.Blue }, Size = new(60, 100) };
        label.Glyphs[0].Alpha = 0.6f;
        using var picture = Drawn(label);
        var ink = picture.Pixels.Where(Inked).ToArray();
        Assert.True(ink[0].Red > ink[0].Blue && ink[^1].Blue > ink[^1].Red);
        Assert.All(ink, pixel => Assert.InRange(pixel.Alpha, 129, 153));
    }

    static bool Inked(SKColor pixel) => pixel.Alpha > 128;

    static SKPointI LeftmostInk(SKBitmap picture) =>
        (from x in Enumerable.Range(0, picture.Width)
         from y in Enumerable.Range(0, picture.Height)
         where Inked(picture.GetPixel(x, y))
         select new SKPointI(x, y)).First();

    void Show(Label node)
    {
        node.Anchor = Anchor.TopLeft;
        Scene.Current.Add(new Node2D { Children = [node] });
        _loop.Step();
    }

    int Ink(Label label)
    {
        label.Size = new(300, 80);
        using var picture = Drawn(label);
        return picture.Pixels.Count(Inked);
    }

    SKBitmap Drawn(Label label)
    {
        Show(label);
        var bitmap = new SKBitmap((int)label.Width, (int)label.Height);
        using var canvas = new SKCanvas(bitmap);
        label.DrawTo(canvas);
        return bitmap;
    }
}
