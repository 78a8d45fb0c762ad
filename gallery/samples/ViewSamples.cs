/*
 * Shows a sliding menu and a dialog that are opened, closed and opened again in quick succession.
 * Reopened switches the view off and puts it on a Stage, which runs that sequence and adds a
 * button to repeat it by hand.
 */
namespace Gallery.Samples;

/// Views that come and go. Each was closed and opened again at once, and must be there.
static class ViewSamples
{
    public static Node2D Menu() => Reopened(new MenuView());

    public static Node2D Dialog()
    {
        var view = new ConfirmView();
        view.Init("Fly on?", "Rome will be waiting for you.", "Fly!", "Stay", showCancelButton: true, showCloseButton: true, asset: null);
        return Reopened(view);
    }

    static Node2D Reopened(View view)
    {
        // Switched off first, so that the first Show on the stage starts from a closed view.
        view.Active = false;
        return new Stage(view);
    }

    sealed class Stage(View view) : Node2D
    {
        protected override void Awake()
        {
            // Active is read at the moment of the click, so the button does the opposite of the
            // current state.
            Add(new PushButton("Open and close", Hues.Info) { Anchor = Anchor.Bottom, Offset = new(0, Gaps.L), Width = Sizes.ButtonWidth }).Clicked += () =>
                (view.Active ? view.Hide(default) : view.Show(default)).Forget();
            Add(view);
            Run(async token =>
            {
                await view.Show(token);
                await Game.Delay(100, token);
                // Hide is let go and not awaited, so the next Show may come while it is still
                // running. The view has to end up open all the same.
                view.Hide(token).Forget();
                await Game.Delay(100, token);
                await view.Show(token);
            });
        }
    }

    sealed class MenuView : DOTweenViewSlideAnimation
    {
        public MenuView()
        {
            var cover = new Cover();
            var names = new[] { "News", "Friends", "Settings", "Community", "Log out" };
            FromDirection = Direction.Left;
            CanvasGroup = cover;
            Fade = true;
            ContentTransform = new Card(Gaps.M)
            {
                Anchor = Anchor.FillLeft,
                Offset = new(Gaps.L, 0),
                Width = 620,
                Margins = new(Gaps.L),
                Solid = true,
                Children = [.. names.Select(name => new PushButton(name, Hues.Paper))]
            };
            Children = [cover, ContentTransform];
            cover.Tapped += () => Hide(default).Forget();
        }
    }
}
