/*
 * Opens a context menu and an input popup over a page. ContextMenu shares one menu among twelve
 * rows and places it anew for each click, while Input shows its popup as soon as the page appears.
 */
using static Olvix.ButtonTemplate;

namespace Gallery.Samples;

/// Small popups that other screens open.
static class MenuSamples
{
    /// Each row opens the menu where it is clicked.
    public static Node2D ContextMenu()
    {
        // German words are the longest.
        ContextMenuItem[] items =
        [
            new() { Id = 0, Text = "View profile", Color = ButtonColor.Blue, Enabled = true },
            new() { Id = 1, Text = "Promote", Color = ButtonColor.Green, Enabled = true },
            new() { Id = 2, Text = "Aus dem Team entfernen", Color = ButtonColor.Red, Enabled = true },
            new() { Id = 3, Text = "Cancel", Color = ButtonColor.Gray, Enabled = true },
        ];
        var menu = new ContextMenu();
        // Any choice, "Cancel" included, only closes the menu.
        menu.Buttons.OnClickAction() += _ => menu.Hide().Forget();
        var rows = new Column(Gaps.S) { Margins = Gaps.L };
        for (var i = 1; i <= 12; i++)
        {
            // Declared inside the loop, so each handler keeps its own row and reads that row's
            // last input position.
            var row = rows.Add(new PushButton($"Member {i}", Hues.Paper));
            row.Clicked += () => Open(row.LastInputPosition);
        }
        // Opens the menu once without a click. Open expects screen pixels, hence the conversion
        // from canvas coordinates.
        return new OnShown(() => Open(Canvas.ToScreen(new(380, 300)))) { Children = [rows, menu] };

        // Init sets the items and the position before Show, on each opening.
        void Open(Vector2 pixels)
        {
            menu.Init(items, pixels);
            menu.Show(default).Forget();
        }
    }

    public static Node2D Input()
    {
        var view = new InputView("Why?", "Give a reason");
        return new OnShown(() => view.Show(default).Forget()) { Children = [view] };
    }
}
