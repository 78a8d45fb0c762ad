using Tallymar;
using Tests.Service;
using Wendlow;

namespace Tests.Progression;

public sealed class LevelTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly Player _player;
    readonly List<LogLine> _errors = [];

    public LevelTests()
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
    public async Task Points_fly_to_the_player_and_the_tenth_brings_the_first_level()
    {
        await using var world = await World.Start();
        Begin(world);
        _player.WaitFor("Roll");
        Learn(rightAnswers: 4);
        LookAtTheSettings();
        _player.Wait(2);
        Assert.Equal((8, ""), (Ring.LastAmount, Level));

        Learn(rightAnswers: 1);
        LookAtTheSettings();
        _player.WaitFor("Level 1!");
        _player.WaitFor("Roll");
        Assert.Equal((10, "1", 150), (Ring.LastAmount, Level, Owned("Cash")));

        _player.Tap(Ring);
        _player.WaitFor("0 of 20 points to level 2");
        _player.Strike(Key.Escape);
        _player.WaitFor("Roll");
        Assert.Empty(_errors);
    }

    [Fact]
    public async Task Each_level_is_celebrated_and_paid_once_whenever_the_game_closes()
    {
        await using var world = await World.Start();
        Begin(world);
        _player.WaitFor("Roll");
        Assert.False(ChanceIsOpen);
        Learn(rightAnswers: 15);
        SaveAndBegin(world);

        _player.WaitFor("Level 1!");
        SaveAndBegin(world);

        _player.WaitFor("Level 2!");
        _player.WaitFor("Chance cards");
        Assert.Equal((150, 65), (Owned("Cash"), Owned("Dice")));
        _player.WaitFor("Roll");
        Assert.True(ChanceIsOpen);
        SaveAndBegin(world);

        _player.WaitFor("Roll");
        Assert.Equal((150, 65), (Owned("Cash"), Owned("Dice")));
        Assert.Empty(_errors);
    }

    static LevelView Ring => Scene.First<LevelView>()!;
    static string Level => Ring.Find<Avatar>()!.Level;
    static bool ChanceIsOpen => Scene.First<BoardGame>()!.FindAll<BoardGameTileView>().First(tile => tile.TileType == BoardGameTileType.Chance).CurrentState == TileState.Unlocked;

    static int Owned(string type) => type.GetEconomyItem()!.Amount;

    static void Learn(int rightAnswers) => EconomyManager.Instance.Economy.AddItem("QuestionCorrects0".GetEconomyItem(rightAnswers));

    void LookAtTheSettings()
    {
        _player.Tap(Scene.First<HomeView>()!.SettingsButton);
        _player.WaitFor("Your name");
        _player.Strike(Key.Escape);
    }

    void SaveAndBegin(World world)
    {
        _loop.Run(WendlowUserDataManager.Save);
        Begin(world);
    }

    void Begin(World world) => _loop.Restart(() => FlowMain.Play(() => GameStart.Make(() => Task.FromResult(world.Connection))));
}
