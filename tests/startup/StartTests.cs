using Tallymar;
using Tests.Service;
using Wendlow;

namespace Tests.Startup;

public sealed class StartTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<LogLine> _errors = [];

    public StartTests()
    {
        _player = new(_loop);
        _loop.Logged += line =>
        {
            if (line.Level == LogLevel.Error)
                _errors.Add(line);
        };
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public async Task A_new_player_looks_round_changes_his_name_and_begins_anew()
    {
        await using var world = await World.Start();
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));

        _player.Tap("City");
        _player.WaitFor("Paris");
        _player.Tap("Album");
        _player.WaitFor("City of Light");
        _player.Strike(Key.Escape);
        _player.WaitFor("Roll");

        _player.Strike(Key.Escape);
        _player.WaitFor("Leaving already?");
        _player.Tap("No");

        _player.Tap(Scene.First<HomeView>()!.SettingsButton);
        _player.WaitFor("Your name");
        var name = Scene.First<SettingsView>()!.NameField;
        _player.Tap(name);
        name.Text = "";
        _player.Type("Mathilde");
        _player.Tap("Start the game anew");
        _player.Tap("No");
        _player.Tap("Start the game anew");
        _player.Tap("Yes");
        _loop.StepUntil(() => Scene.First<SplashView>(hidden: false) != null);

        _player.WaitFor("Roll");
        _player.Tap(Scene.First<HomeView>()!.SettingsButton);
        _player.WaitFor("Your name");
        Assert.Equal("Mathilde", Scene.First<SettingsView>()!.NameField.Text);
        Assert.Empty(_errors);
    }

    [Fact]
    public async Task The_piece_walks_as_far_as_the_die_shows_and_is_found_there_again()
    {
        await using var world = await World.Start();
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.Tap("Roll");
        _player.Wait(10);
        var board = Scene.First<BoardGame>()!;
        var tile = board.PlayerItem!.GetItem()!.PosIndex;
        Assert.InRange(tile, 1, 6);
        Assert.Empty(_errors);
    }

    [Fact]
    public async Task A_service_that_does_not_answer_can_be_tried_again()
    {
        await using var world = await World.Start();
        var calls = 0;
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() =>
            ++calls == 1 ? throw new IOException("not there") : Task.FromResult(world.Connection))));
        _player.WaitFor("No connection");
        _player.Tap("Try again");
        _player.WaitFor("Roll");
    }

    [Fact]
    public async Task A_service_that_falls_silent_can_be_waited_for()
    {
        await using var world = await World.Start();
        await world.Stop();
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.WaitFor("No connection");
        _loop.Run(() => Game.Outside(Task.Run(world.Run)));
        _player.Tap("Try again");
        _player.WaitFor("Roll");
    }

    [Fact]
    public async Task What_the_player_owns_is_stored_when_he_leaves_and_others_see_his_shields()
    {
        await using var world = await World.Start();
        _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
        _player.WaitFor("Paris");

        var economy = EconomyManager.Instance.Economy;
        int Amount(string type) => economy.GetItem(economy.GetFactory(type)!)!.Amount;
        foreach (var type in new[] { "Cash", "ShieldItemConfig", "NoCapShieldItemConfig", "NoCapShieldItemConfig" })
            economy.AddItem(economy.GetFactory(type)!.Create(1));
        var (cash, shields) = (Amount("Cash"), Amount("ShieldItemConfig") + Amount("NoCapShieldItemConfig"));
        App.Quit();
        _loop.StepUntil(() => App.Over);

        using var documents = new Wendlow.Server.Documents(world.Database);
        var stored = documents.Get("player", WendlowUserDataManager.PlayerID)!;
        Assert.Equal(shields, (int)stored["Lifebuoys"]!);
        Assert.Contains($$"""{"_amount":{{cash}},"_typeName":"Cash"}""", stored["Currencies"]!["currencies"]!.ToJsonString());
    }
}
