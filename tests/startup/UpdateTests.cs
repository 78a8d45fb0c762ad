using Wendlow;

namespace Tests.Startup;

/// The service knows of a newer version of the game: she may take it, or has to. The desktop goes by the settings for Android.
public abstract class UpdateTests : WholeGame
{
    readonly List<string> _opened = [];

    UpdateTests(string forced) : base(Served.With(UpdateGameFirebaseConfig.Key,
        $$"""{ "MinAndroidVersion": "99.0", "AndroidStoreUrl": "https://store.test/", "AndroidForceUpdate": {{forced}} }"""))
    {
        Desktop.Opener = address => _opened.Add(address.ToString());
    }

    public sealed class Offered() : UpdateTests("false")
    {
        [Theory]
        [InlineData("Later", 0)]
        [InlineData("Get it", 1)]
        public void The_game_goes_on_after_either_answer(string answer, int opened)
        {
            ChangeDocument(_ => { });
            Begin();
            Player.Tap(answer);
            Player.WaitFor("Roll");
            Assert.Equal(opened, _opened.Count);
        }
    }

    public sealed class Forced() : UpdateTests("true")
    {
        [Fact]
        public void Every_answer_leads_to_the_store_and_none_to_the_film_or_the_game()
        {
            Begin();
            Player.WaitFor("New version");
            Assert.False(Player.Sees("Later"));
            Player.Strike(Key.Escape);
            Player.Wait(1);
            Player.Tap("Get it");
            Player.Wait(3);

            Assert.Equal(["https://store.test/", "https://store.test/"], _opened);
            Assert.True(Player.Sees("New version"));
            Assert.False(Scene.First<OlvixVideoPlayerPro>()!.IsPlaying);
        }
    }
}
