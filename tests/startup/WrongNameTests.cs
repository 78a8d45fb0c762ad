using Wendlow;
using Wendlow.Content;

namespace Tests.Startup;

/// Slips that the compiler cannot see end in the log as errors, and with that in every test that plays the game.
public sealed class WrongNameTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<string> _errors = [];

    public WrongNameTests()
    {
        GameContent.Shipped.UseTextsAndSettings();
        _loop.Logged += line => _errors.AddRange(line.Level == LogLevel.Error ? [line.Text] : []);
    }

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void A_remote_value_that_nobody_has_declared_names_itself()
    {
        FirebaseManager.GetRemoteConfigIntValue("QuestionTimr");
        Assert.Contains("QuestionTimr", Assert.Single(_errors));
    }

    [Fact]
    public void A_screen_that_was_not_wired_names_itself()
    {
        var assets = new Assets { Content = GameContent.Shipped };
        assets.Home.HomeScreen.QuitDialog = null!;
        assets.MakeAll();
        Assert.Equal(["HomeScreen.QuitDialog is not set."], _errors);
    }
}
