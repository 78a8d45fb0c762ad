namespace Engine;

/// Brings keys to the buttons that a player would click in their place, and Tab from one field to the next.
static class Shortcuts
{
    public static void Send(RawInput input, Interface nodes, NodeTree tree)
    {
        if (input.Struck.Count == 0)
            return;
        if (!TextField.AnyHasFocus)
            Press(input, nodes, tree);
        else if (input.Struck.Contains(Key.Tab))
            GoToNextField(nodes, tree);
    }

    static void GoToNextField(Interface nodes, NodeTree tree)
    {
        var fields = tree.Roots.SelectMany(root => root.FindAll<TextField>(hidden: false)).Where(field => field.Enabled && IsInFront(field, nodes)).ToList();
        if (fields.Count > 0)
            fields[(fields.FindIndex(field => field.HasFocus) + 1) % fields.Count].Focus();
    }

    static void Press(RawInput input, Interface nodes, NodeTree tree)
    {
        var buttons = tree.Roots.SelectMany(root => root.FindAll<Button>(hidden: false)).Where(button => button.Usable && IsInFront(button, nodes)).ToArray();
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
    static bool IsInFront(Node2D node, Interface nodes) => nodes.At(node.Box.Center)?.IsWithin(node) == true;
}
