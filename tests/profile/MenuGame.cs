using Tests.Home;
using Wendlow;

namespace Tests.Profile;

/// The whole game, with a look at what it opens outside itself.
public abstract class MenuGame : HomeGame
{
    protected MenuGame() => Desktop.Opener = address => Opened.Add(address.AbsoluteUri);

    private protected List<string> Opened { get; } = [];
    private protected static Assets Assets => BoardController.Assets;

    private protected void OpenMenu()
    {
        Player.Wait(1);
        Player.Tap(Scene.First<PlayerHUDView>()!.MainMenuButton);
        Player.WaitFor("Report a question");
        Player.Wait(0.5f);
    }

    /// Taps a text once the screen has come to rest.
    private protected void Choose(string text)
    {
        Player.WaitFor(text);
        Player.Wait(0.5f);
        Player.Tap(text);
        Player.Wait(1);
    }

    private protected T Answer<T>(Func<Task<T>> call)
    {
        T answer = default!;
        Loop.Run(async () => answer = await call());
        return answer;
    }

    private protected void Open(IViewController screen)
    {
        Player.Wait(1);
        Stack.Push(screen).Forget();
        Player.Wait(1);
    }
}
