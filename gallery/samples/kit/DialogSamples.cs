/*
 * Fills the standard dialogs and full screens of a game with example data and returns them as
 * nodes. Questions and notices go through the private Confirm, which works out from the cancel
 * text which buttons appear; the other methods create their view themselves. Where a view needs
 * texts or progress, it gets them by a call after construction and before it is returned.
 */
namespace Gallery.Samples;

/// Screens that every game needs.
static class DialogSamples
{
    public static Node2D Confirm() => Confirm("Leaving already?", "Your journey is saved. Quit the game?", "No", "Yes");

    public static Node2D ConfirmLongTexts() => Confirm("Abenteuerreise fortsetzen oder nicht?",
        "Deine Reise ist gespeichert, und alle deine Karten, Würfel und Andenken warten hier auf dich, bis du wiederkommst. "
        + "Möchtest du das Spiel wirklich beenden?",
        "Nein, ich spiele weiter", "Ja, bitte beenden");

    public static Node2D Notice() => Confirm("New version", "There is a newer version of the game. It brings <b>Tokyo</b>.", "Get it", "");

    public static Node2D TitleWithPicture()
    {
        // Init is called directly because the private Confirm passes no pictures. Sprite 0 in the
        // title and the message is the first entry of the list, the dice.
        var view = new ConfirmView();
        view.Init("More <sprite=0>?", "Five <sprite=0> are waiting for you.", "Take them", "", showCancelButton: false, showCloseButton: true, [Icons.Dice]);
        return view;
    }

    public static Node2D Privacy() => new PrivacyPolicyView();

    public static Node2D Error()
    {
        var view = new ErrorView();
        view.Init("No connection", "The game cannot reach its service. It keeps trying.\n503");
        return view;
    }

    public static Node2D Splash()
    {
        var view = new SplashView();
        view.UpdateLoading(0.45f);
        return view;
    }

    public static Node2D FastForward()
    {
        // Only this one is activated, so the two states stand side by side, 80 to either side of
        // the centre.
        var active = new FastForward { Anchor = Anchor.Center, Offset = new(80, 0) };
        active.Activate();
        return new Node2D { Children = [new FastForward { Anchor = Anchor.Center, Offset = new(-80, 0) }, active] };
    }

    /// <summary>
    /// An empty cancel text means that there is nothing to choose: "No" gives a cancel button
    /// without a close button, "" gives the reverse, so exactly one of the two is asked for. Null
    /// would count as a text here.
    /// </summary>
    static ConfirmView Confirm(string title, string message, string accept, string cancel)
    {
        var view = new ConfirmView();
        view.Init(title, message, accept, cancel, showCancelButton: cancel != "", showCloseButton: cancel == "", asset: null);
        return view;
    }
}
