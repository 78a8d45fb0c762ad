/*
 * Plays SampleTutorial from start to end and through restarts, skips, failing steps and a resized
 * window. Begin restarts the loop with a new game but hands it the same _stored, so progress is
 * the one thing that passes from one run to the next. The tests act through _player and judge by
 * the buttons pressed, the stored entries, the logged errors and IsClear. The last two leave the
 * game aside and check forced rows and the reading of stored entries.
 */
using Wendlow;
using Wendlow.Content;

namespace Tests.UiFlow;

public sealed class TutorialTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    /// <summary>
    /// Lives as long as the test and outlasts each restart, as a saved game would.
    /// </summary>
    readonly OnboardingData _stored = new();
    readonly List<string> _errors = [];
    SampleTutorial _game = null!;

    public TutorialTests()
    {
        _player = new(_loop);
        _loop.Logged += line => _errors.AddRange(line.Level == LogLevel.Error ? [line.Text] : []);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Only_the_button_in_the_hole_works_and_the_tutorial_saves_as_it_goes()
    {
        Begin();
        Assert.False(_game.Shop.Active);
        _player.Tap(_game.Other.Box.Center);
        _player.Tap(_game.Roll.Box.Center);
        Assert.Equal(["Roll"], _game.Pressed);
        // The save step has index 2, so the entry names step 3 as the next one.
        Assert.Equal(["First:3"], _stored.SeenOnboardings);

        _player.WaitFor("Click to continue");
        // This tap only answers the bubble: Other lies under it and is not pressed, as the list
        // further down shows.
        _player.Tap(_game.Other.Box.Center);
        _player.Wait(0.5f);
        // 10000 stands in place of a step index once the tutorial is over, and a skip stores the
        // same.
        Assert.Equal(["First:10000"], _stored.SeenOnboardings);
        Assert.True(_game.IsClear);
        Assert.Null(_game.Skip.OnSkip);
        _player.Tap(_game.Other.Box.Center);
        Assert.Equal(["Roll", "Other"], _game.Pressed);
        Assert.Empty(_errors);
    }

    [Fact]
    public void The_back_key_is_held_under_cover_and_bubble_and_Enter_leads_on()
    {
        Begin();
        FlowActions.CloseCurrentViewAction = () => { };
        // Completes when the back key gets through to it, which makes it the probe for who holds
        // the key.
        var toast = new FlowStack(Game.RunToken).Push(new BackKey(() => Task.CompletedTask));

        _player.Strike(Key.Escape);
        Assert.False(toast.IsCompleted);
        _player.Tap(_game.Roll.Box.Center);
        _player.WaitFor("Click to continue");
        // From here on only the bubble holds the key.
        _game.Overlay.Cover.BlockInteractions(false);
        _player.Strike(Key.Escape);
        Assert.False(toast.IsCompleted);

        _player.Strike(Key.Enter);
        _player.Wait(0.5f);
        Assert.True(_game.Tutorial.Completed());
        _player.Strike(Key.Escape);
        Assert.True(toast.IsCompleted);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0)]
    [InlineData(1, 0.6)]
    [InlineData(1, 2)]
    [InlineData(2, 0)]
    public void Cut_off_by_a_restart_anywhere_it_ends_with_nothing_dark_or_hidden(int taps, float seconds)
    {
        Begin();
        for (var i = 0; i < taps; i++)
        {
            _player.Wait(2);
            _player.Tap(_game.Roll.Box.Center);
        }
        _player.Wait(seconds);

        Begin();
        // Without a tap nothing was saved, so the second run starts at step 0 and hides the shop
        // again. After a tap it goes on from step 3 or is already over, and the new scene has
        // nothing covered.
        Assert.Equal(taps > 0, _game.IsClear);
        // The first tap rolls, and two seconds later the bubble is up and takes the second.
        for (var i = 0; i < 2; i++)
        {
            _player.Tap(_game.Roll.Box.Center);
            _player.Wait(2);
        }
        Assert.True(_game.Tutorial.Completed());
        Assert.True(_game.IsClear);
        Assert.Empty(_errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(6)]
    public void A_failing_step_blocks_no_button(int index)
    {
        // A text step without its Dependency has no bubble to show and fails. It takes the place
        // of the forced roll (1), the save (2) or the delay (6), where the highlight is already on
        // and has to go too.
        Begin(game => game.Tutorial.ChildSteps = [.. game.Tutorial.ChildSteps.Select((step, i) => i == index ? new ShowOnboardingText() : step)]);
        _player.Tap(_game.Roll.Box.Center);
        _player.Wait(0.5f);
        _player.Tap(_game.Other.Box.Center);
        Assert.Equal(["Roll", "Other"], _game.Pressed);
        Assert.True(_game.IsClear);
        Assert.Equal(["A step of a tutorial failed."], _errors);
    }

    [Fact]
    public void Skipped_while_it_waits_it_tidies_up_and_frees_the_screen()
    {
        Begin();
        // Comes while the roll is still awaited, with the shop hidden and the hole open.
        _game.Skip.Skip();
        _player.Wait(0.5f);
        _player.Tap(_game.Other.Box.Center);
        Assert.Equal(["Other"], _game.Pressed);
        Assert.True(_game.IsClear);
        Assert.Equal(["First:10000"], _stored.SeenOnboardings);
    }

    [Fact]
    public void The_hole_follows_a_resized_window()
    {
        Begin();
        var before = _game.Roll.Box;
        _loop.Resize(new(400, 1000));
        _player.Wait(0.1f);
        Assert.NotEqual(before, _game.Roll.Box);
        // The hole has to be measured again after the resize, and a tenth of a unit is left for
        // rounding.
        Assert.InRange(Vector2.Distance(_game.Roll.Box.Center, _game.Overlay.Cover.Hole.Box.Center), 0, 0.1f);
        _player.Tap(_game.Roll.Box.Center);
        Assert.Equal(["Roll"], _game.Pressed);
    }

    [Fact]
    public void The_dark_is_laid_on_once_and_the_screen_shows_through()
    {
        Begin();
        using var shot = Window.Shot();
        using var pixels = SKBitmap.FromImage(shot);
        // A spot outside the hole. Two layers of about 0.62 would add up to about 0.86, so the
        // upper limit catches a dark that is laid on twice.
        Assert.InRange(pixels.GetPixel(5, shot.Height / 3).Alpha / 255f, 0.6f, 0.64f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_bubble_that_is_hidden_before_it_has_come_stays_away(float delay)
    {
        Begin();
        _game.Bubble.SetText("Hello", showContinueText: true, showContinueImage: true);
        // Not awaited, so that Hide can overtake it: with a delay of 1 before the bubble appears,
        // with 0 while it is appearing.
        _game.Bubble.Show(delay, default).Forget();
        _player.Wait(0.05f);
        _game.Bubble.Hide(default, waitForAnimations: false).Forget();
        // Goes on past the delay of one second, so a late Show would be caught.
        _player.Wait(2);
        Assert.False(_game.Overlay.Text.Active);
    }

    [Fact]
    public void A_tap_on_another_row_than_the_one_meant_does_nothing()
    {
        Begin();
        Node2D[] rows = [_game.Roll, _game.Other];
        // The payload "1" is read as step.Number, so row 1, the Other button, is meant in both
        // rounds.
        var path = new FlowPath([new("Row", Interactive: true, Payload: "1")]);
        var chosen = new List<int>();
        foreach (var tapped in (int[])[0, 1])
        {
            var tap = new TaskCompletionSource<int>();
            using var actions = new ForceableFlowActions(path, default);
            actions.Add(new OnboardingFlowActionT<int>("Row", _ => tap.Task, chosen.Add, step => step.Number)
                .AddOnboarding(row => rows[row], _game.Overlay.Arrow));
            var pass = actions.OnInvokeAsync();
            _player.Wait(0.5f);
            Assert.Equal(_game.Other.Box, _game.Overlay.Cover.Hole.Box);
            tap.SetResult(tapped);
            // The pass ends after the wrong row as well, only without calling chosen.Add.
            _loop.Run(() => pass);
        }
        Assert.Equal([1], chosen);
    }

    /// <summary>
    /// In the second case "HelpLocals" is another name, "Help:x" has no number and "Help" no index,
    /// so "Help:1" counts. With no match the index is 0.
    /// </summary>
    [Theory]
    [InlineData("Help:2", 2)]
    [InlineData("HelpLocals:4 Help:x Help Help:1", 1)]
    [InlineData("HelpLocals:4", 0)]
    public void Progress_is_read_from_the_first_readable_entry_of_exactly_that_name(string entries, int index)
    {
        var onboardings = new Onboardings();
        onboardings.Init(new() { SeenOnboardings = [.. entries.Split(' ')] }, null);
        Assert.Equal(index, onboardings.StoredIndex("Help"));
    }

    /// <summary>
    /// The change is made before the game begins, so that replaced steps are in place when the
    /// tutorial starts. The half second afterwards lets the first steps run.
    /// </summary>
    void Begin(Action<SampleTutorial>? change = null)
    {
        _loop.Restart(() =>
        {
            GameContent.Shipped.UseTextsAndSettings();
            _game = new(_stored);
            change?.Invoke(_game);
            _game.Begin();
            return Task.CompletedTask;
        });
        _player.Wait(0.5f);
    }
}
