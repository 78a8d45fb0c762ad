namespace Engine;

/// Brings keys to the buttons that a player would click in their place.
static class Shortcuts
{
    public static void Send(RawInput input, Interface nodes, NodeTree tree)
    {
        if (input.Struck.Count > 0 && !input.Commanding && !TextField.AnyHasFocus)
            Press(input, nodes, tree);
    }

    static void Press(RawInput input, Interface nodes, NodeTree tree)
    {
        var buttons = tree.Roots.SelectMany(root => root.FindAll<Button>(hidden: false)).Where(button => IsInFront(button, nodes)).ToArray();
        if (Array.Find(buttons, button => button.Shortcuts.Any(input.Struck.Contains)) is { } named)
            Guard.Call(named.OnSubmit);
        else if (!input.Struck.Any(key => key is Key.Enter or Key.Space))
            return;
        else if (Array.FindAll(buttons, button => button.IsMain) is [var main])
            Guard.Call(main.OnSubmit);
        else
            input.GoesOn = true;
    }

    /// Whatever keeps the pointer away, a popup or a tutorial's cover, keeps the keys away too.
    static bool IsInFront(Button button, Interface nodes) => button.Usable && nodes.At(button.Box.Center) is { } top && Pointing.IsWithin(top, button);
}
