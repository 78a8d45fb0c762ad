/*
 * Checks things that are chosen or react to being pressed: button groups, tabs, scale bounces,
 * pointer effects and key clicks. Player moves a pointer or taps by name, the loop runs the
 * animations, and callbacks write words or names into _told, whose order is then compared.
 */
namespace Tests.UiFlow.Buttons;

public sealed class ChoosingTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<string> _told = [];

    public ChoosingTests() => _player = new(_loop);

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_group_has_one_chosen_button_and_lets_go_of_those_that_have_left()
    {
        var buttons = Enumerable.Range(0, 3).Select(i => new VistrelButtonSelectable { Name = $"{i}", SelectedStateChanger = new() }).ToArray();
        var group = new SelectableItemViewGroup { Selectables = buttons, DefaultSelectable = buttons[1] };
        group.OnSelectedChanged += button => _told.Add(button.Name);
        Scene.Current.Add(new Node2D { Children = [.. buttons, group] });
        // From here on the third button is outside the group, so its press changes nothing.
        group.SetSelectables(buttons[..2]);
        buttons[0].Press();
        buttons[2].Press();
        Assert.Equal([true, false, false], buttons.Select(button => button.SelectedStateChanger!.CurrentState));
        // Choosing a button that is not in the group clears the choice, and OnSelectedChanged is
        // not raised for that.
        group.SetSelected(buttons[2]);
        Assert.DoesNotContain(buttons, button => button.SelectedStateChanger!.CurrentState);
        // "1" comes from the default button, chosen before anything was pressed.
        Assert.Equal(["1", "0"], _told);
    }

    [Fact]
    public void A_button_that_stands_already_can_be_given_a_bounce_which_rests_while_it_is_switched_off()
    {
        var button = Scene.Current.Add(new Button { Anchor = Anchor.Center, Size = new(200) });
        button.Add(new ScaleOnInput(button));
        _loop.Step();
        // The disabled round comes first, so the scale of 1 there shows that no bounce ran, not
        // that one has ended.
        foreach (var enabled in new[] { false, true })
        {
            button.Enabled = enabled;
            _player.Press(Vector2.Zero);
            _player.Wait(0.4f);
            Assert.Equal(enabled ? 0.95f : 1, button.Scale.X);
            _player.Release();
        }
    }

    [Fact]
    public void Tabs_turn_only_when_their_page_does()
    {
        var tabs = Scene.Current.Add(new Tabs("Offers", "Films", "Today") { Anchor = Anchor.FillTop });
        _player.Tap("Films");
        // A tap alone only raises Tapped. The choice stays where it is until a handler sets
        // Chosen, as the next line does.
        Assert.Equal(0, tabs.Chosen);
        tabs.Tapped += tab => tabs.Chosen = tab;
        _player.Tap("Today");
        Assert.Equal(2, tabs.Chosen);
        tabs.SetNames(["Offers", "Films"]);
        // Place 2 does not exist among two names, so the choice is back at the first.
        Assert.Equal(0, tabs.Chosen);
    }

    [Theory]
    [InlineData(true, "enter down exit up")]
    [InlineData(false, "")]
    public void Effects_beside_a_node_hear_the_pointer_unless_their_button_is_off(bool enabled, string heard)
    {
        var effects = new InputTriggerEffect
        {
            Selectable = new Button { Enabled = enabled },
            PointerEnterTriggerEffect = Say("enter"),
            PointerDownTriggerEffect = Say("down"),
            PointerExitTriggerEffect = Say("exit"),
            PointerUpTriggerEffect = Say("up"),
        };
        Scene.Current.Add(new Image { Anchor = Anchor.Center, Size = new(100), Children = [effects] });
        _loop.Step();
        // The drag begins inside the image and ends outside it, yet "up" is still told, after
        // "exit".
        _player.Drag(Vector2.Zero, new(300, 0));
        Assert.Equal(heard, string.Join(' ', _told));
    }

    [Fact]
    public void A_key_clicks_and_the_button_comes_up_again()
    {
        var button = Scene.Current.Add(new VistrelButton { Anchor = Anchor.Top, StateSwitcher = new(), OnClickTriggerEffect = Say("click") });
        // A key has no release of its own, so the button must show itself pressed at once and
        // return to normal by itself within 0.3 seconds. Single() makes sure there was one click.
        button.OnSubmit();
        Assert.Equal(ButtonState.Pressed, button.StateSwitcher!.CurrentState);
        _player.Wait(0.3f);
        Assert.Equal((ButtonState.Normal, "click"), (button.StateSwitcher.CurrentState, _told.Single()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_card_gives_way_and_comes_back_also_when_it_is_switched_off_meanwhile(bool enabled)
    {
        var card = Scene.Current.Add(new Node2D { Anchor = Anchor.Center, Size = new(200) });
        var button = card.Add(ScaleOnInput.ButtonFor(card));
        _loop.Step();
        _player.Press(Vector2.Zero);
        _player.Wait(0.4f);
        Assert.Equal(0.95f, card.Scale.X);
        // The button is switched off while it is still held. The release must bring the card back
        // all the same, or it would stay at 0.95.
        button.Enabled = enabled;
        _player.Release();
        _player.Wait(0.04f);
        // On its way back the card overshoots its full size before it settles at exactly 1.
        Assert.True(card.Scale.X > 1.02f);
        _player.Wait(0.4f);
        Assert.Equal(1, card.Scale.X);
    }

    EventTriggerEffect Say(string word) => new(() => _told.Add(word));
}
