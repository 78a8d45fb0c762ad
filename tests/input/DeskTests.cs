namespace Tests.Input;

/// What a player expects of any window: keys, a pointer that tells, text that can be selected.
public sealed class DeskTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<string> _clicks = [];

    public DeskTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Enter_presses_the_main_button_in_front_unless_it_spends_or_is_for_the_pointer()
    {
        Show(Button("Roll"), Button("Later", Hues.Paper));
        _player.Strike(Key.Space);

        var (buy, help) = (Button("Buy"), Button("Help"));
        buy.Spends = true;
        help.Keyless = true;
        foreach (var button in new[] { buy, help })
        {
            Show(new Popup { Children = [button] });
            _player.Strike(Key.Enter);
        }

        Show(new Popup { Children = [Button("Claim")] });
        _player.Strike(Key.Enter);

        Assert.Equal(["Roll", "Claim"], _clicks);
    }

    [Fact]
    public void What_costs_something_takes_clicks_once_it_has_rested_and_then_quick_ones()
    {
        var (cheap, dear) = (Button("Cheap"), Button("Dear"));
        cheap.Spends = dear.Spends = true;
        Show(cheap, dear);
        var place = cheap.Box.Center;
        // On a busy machine a frame may hang, and she clicks before she sees the button.
        _loop.Step(1);
        Click();
        _player.Wait(0.9f);
        Click();
        Click();
        dear.Shift = place - dear.Box.Center;
        _loop.Step();
        Click();
        _player.Wait(0.9f);
        Click();
        Assert.Equal(["Cheap", "Cheap", "Dear"], _clicks);

        void Click()
        {
            _player.Press(place);
            _player.Release();
        }
    }

    /// "Roll" without dice opens a card with a price, perhaps where the pointer lies.
    [Theory]
    [InlineData(0, 0.9f, 2)]
    [InlineData(0, 0.7f, 3)]
    [InlineData(500, 0.9f, 1)]
    public void A_price_that_comes_under_a_resting_pointer_is_read_before_it_is_paid(float away, float rhythm, int clicks)
    {
        var price = new PriceButton { Anchor = Anchor.Center, Width = 300, Active = false };
        price.Clicked += () => _clicks.Add("Paid");
        Show(price);
        _player.MoveTo(new(0, away));
        price.Active = true;
        for (var done = 0; done < clicks; done++)
        {
            Assert.Empty(_clicks);
            _player.Wait(rhythm);
            _player.Press(default);
            _player.Release();
        }
        Assert.Single(_clicks);
    }

    /// A hand that has moved on means what it clicks, and nobody is kept waiting for long.
    [Theory]
    [InlineData(false, 0.3f, 0, 2)]
    [InlineData(true, 0.7f, 0, 4)]
    [InlineData(true, 0.7f, 60, 1)]
    public void Who_clicks_on_and_on_means_what_was_there_before(bool rests, float rhythm, float away, int clicks)
    {
        var (before, after) = (Button("Before"), Button("After"));
        after.Rests = rests;
        after.Active = false;
        before.Clicked += () => (before.Active, after.Active) = (false, true);
        Show(before, after);
        var place = before.Box.Center;
        for (var done = 0; done <= clicks; done++)
        {
            Assert.Equal(Math.Min(done, 1), _clicks.Count);
            _player.Press(place);
            _player.Release();
            _player.Wait(rhythm);
            place = before.Box.Center + new Vector2(away, 0);
        }
        Assert.Equal(["Before", "After"], _clicks);
    }

    [Fact]
    public void Who_clicks_on_and_on_pays_nothing_until_she_pauses()
    {
        var roll = Button("Roll");
        var price = new PriceButton { Width = 600, Active = false };
        price.Clicked += () => _clicks.Add("Paid");
        roll.Clicked += () => (roll.Active, price.Active) = (false, true);
        Show(roll, price);
        var place = roll.Box.Center;
        for (var done = 0; done < 20; done++)
        {
            Click();
            _player.Wait(0.4f);
        }
        Assert.Equal(["Roll"], _clicks);
        _player.Wait(0.5f);
        Click();
        Assert.Equal(["Roll", "Paid"], _clicks);

        void Click()
        {
            _player.Press(place);
            _player.Release();
        }
    }

    [Fact]
    public void A_price_on_a_popup_rests_from_when_both_stand_still()
    {
        var (first, later) = (Button("First"), Button("Later"));
        first.Spends = later.Spends = true;
        later.Active = false;
        Show(new Popup { Children = [first, later] });
        _player.Wait(Popup.Seconds + 0.4f);
        Assert.False(first.TakesClicks);
        _player.Wait(0.2f);
        Assert.True(first.TakesClicks);
        later.Active = true;
        _player.Wait(0.4f);
        Assert.False(later.TakesClicks);
        _player.Wait(0.2f);
        Assert.True(later.TakesClicks);
    }

    [Fact]
    public void A_field_keeps_the_keys_to_itself()
    {
        var field = new Field { Width = 600 };
        Show(Button("Send"), field);
        _player.Tap(field);
        _player.Strike(Key.Space);
        _player.Strike(Key.Enter);

        Assert.Empty(_clicks);

        using var screen = new FlowActions(default);
        var back = screen.ListenToBack(default);
        _player.Tap(field);
        _player.Strike(Key.Escape);
        Assert.Equal((false, false), (field.HasFocus, back.IsCompleted));
    }

    [Fact]
    public void Tab_leads_from_field_to_field_and_never_behind_a_popup()
    {
        Show(new Field { Width = 600 });
        Field name = new() { Width = 600 }, description = new("", rows: 4) { Width = 600 };
        Show(new Popup { Children = [name, description] });
        _player.Tap(name);
        foreach (var word in (string[])["Foxes", "We travel", "!"])
        {
            _player.Type(word);
            _player.Strike(Key.Tab);
        }

        Assert.Equal(("Foxes!", "We travel"), (name.Text, description.Text));
    }

    [Fact]
    public void A_button_that_shrinks_under_the_pointer_on_its_edge_is_clicked()
    {
        var button = Button("Answer");
        Show(button);
        _player.Press(new(button.Box.Center.X, button.Box.Y + 1));
        _player.Wait(0.3f);
        _player.Release();

        Assert.Equal(["Answer"], _clicks);
    }

    [Fact]
    public void What_can_be_pressed_shows_the_hand_and_brightens()
    {
        var button = Button("Roll");
        Show(button);
        _player.MoveTo(new(0, 800));
        var resting = Face(button);
        _player.MoveTo(button.Box.Center);
        Assert.Equal(Cursor.Hand, _loop.Pointing.Cursor);
        Assert.True(Face(button).Red > resting.Red);

        button.Enabled = false;
        Assert.Equal(Cursor.Arrow, _loop.Pointing.Cursor);
    }

    [Fact]
    public void A_button_is_lit_again_after_its_list_was_dragged()
    {
        var button = Button("Row");
        Show(new ScrollView { Size = new(600, 400), Content = new Column { Children = [new Node2D { Height = 150 }, button, new Node2D { Height = 900 }] } });
        _player.MoveTo(button.Box.Center);
        _player.Press(button.Box.Center);
        _player.MoveTo(button.Box.Center + new Vector2(0, 40));
        _player.Wait(1);
        _player.Release();
        _player.MoveTo(button.Box.Center);

        Assert.Equal(ButtonState.Highlighted, button.State);
        Assert.Empty(_clicks);
    }

    [Fact]
    public void Text_is_selected_by_dragging_cut_and_pasted_within_the_fields_length()
    {
        var field = new Field { Width = 600, Text = "Ana Maria", MaxLength = 14 };
        Show(field);
        _player.Drag(new(field.Box.Right - 10, field.Box.Center.Y), new(field.Box.X + 2, field.Box.Center.Y));
        Assert.Equal("Ana Maria", field.SelectedText);

        _loop.Input.Commanding = true;
        _player.Strike(Key.X);
        Assert.Equal("", field.Text);
        _player.Strike(Key.V);
        _player.Strike(Key.V);
        Assert.Equal("Ana MariaAna M", field.Text);

        _player.Strike(Key.A);
        _loop.Input.Commanding = false;
        _player.Type("Eva");
        Assert.Equal("Eva", field.Text);
    }

    [Fact]
    public void A_line_that_is_longer_than_its_field_goes_where_she_writes()
    {
        var field = new Field { Width = 400 };
        Show(field);
        _player.Tap(field);
        _player.Type("See you all in Lisbon, where the old yellow trams climb every hill");
        ClickAt(field.Box.Right);
        _player.Type("!");
        _player.Strike(Key.Home);
        _loop.Step();
        ClickAt(field.Box.X);
        _player.Type("Team! ");
        Assert.Equal("Team! See you all in Lisbon, where the old yellow trams climb every hill!", field.Text);

        void ClickAt(float edge) => _player.Tap(new Vector2(edge + Math.Sign(field.Box.Center.X - edge) * 20, field.Box.Center.Y));
    }

    [Fact]
    public void Each_key_of_a_slow_frame_counts_in_its_order()
    {
        var field = new Field { Width = 600, Text = "Lisb" };
        Show(field);
        field.Focus();
        _loop.Input.Type("an");
        _loop.Input.Strike(Key.Backspace);
        _loop.Input.Strike(Key.Backspace);
        _loop.Input.Type("on");
        _loop.Input.Strike(Key.Home);
        _loop.Input.Type("In ");
        _loop.Step();
        Assert.Equal("In Lisbon", field.Text);
    }

    [Fact]
    public void Each_key_of_a_slow_frame_counts_with_Control_and_Shift_as_they_were()
    {
        var field = new Field { Width = 600, Text = "Oslo" };
        Show(field);
        field.Focus();
        Strike(Key.A, commanding: true);
        Strike(Key.X, commanding: true);
        Strike(Key.A);
        _loop.Input.Type("a");
        Strike(Key.V, commanding: true);
        Strike(Key.V);
        _loop.Input.Type("v");
        Strike(Key.Left, shifting: true);
        Strike(Key.Left);
        _loop.Input.Type("!");
        _loop.Step();
        Assert.Equal("aOslo!v", field.Text);

        void Strike(Key key, bool commanding = false, bool shifting = false)
        {
            (_loop.Input.Commanding, _loop.Input.Shifting) = (commanding, shifting);
            _loop.Input.Strike(key);
        }
    }

    [Fact]
    public void A_bubble_far_beside_a_button_stays_whole_while_that_brightens_or_fades()
    {
        var button = Button("City");
        button.Width = 200;
        var bubble = button.Add(new Image(Picture.Shipped("red-circle")) { Anchor = Anchor.Left, Offset = new(-300, 0), Size = new(100) });
        Show(button);
        _player.MoveTo(button.Box.Center);
        Assert.NotEqual(0, Face(bubble).Alpha);
        _player.MoveTo(default);
        button.Alpha = 0.5f;
        _loop.Step();
        Assert.NotEqual(0, Face(bubble).Alpha);
    }

    [Fact]
    public void A_picture_taken_between_two_frames_shows_nothing_that_is_gone()
    {
        var gone = Scene.Current.Add(new Image(Picture.Shipped("red-circle")) { Anchor = Anchor.Center, Size = new(400) });
        _loop.Step();
        Assert.NotEqual(0, Middle());
        gone.Destroy();
        _loop.Step();
        Assert.Equal(0, Middle());

        static byte Middle()
        {
            using var shot = Window.Shot();
            using var pixels = SKBitmap.FromImage(shot);
            return pixels.GetPixel(shot.Width / 2, shot.Height / 2).Alpha;
        }
    }

    static SKColor Face(Node2D button)
    {
        using var shot = Window.Shot();
        using var pixels = SKBitmap.FromImage(shot);
        var at = Canvas.ToScreen(new(button.Box.X + 40, button.Box.Center.Y));
        return pixels.GetPixel((int)at.X, shot.Height - (int)at.Y);
    }

    PushButton Button(string text, SKColor? tone = null)
    {
        var button = new PushButton(text, tone) { Width = 600 };
        button.Clicked += () => _clicks.Add(text);
        return button;
    }

    void Show(params Node2D[] nodes)
    {
        Scene.Current.Add<Node2D>(nodes is [Popup popup] ? popup : new Column(Gaps.M) { Anchor = Anchor.Center, Children = nodes });
        _loop.Step();
    }
}
