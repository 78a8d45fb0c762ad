namespace Vistrel;

/// A way from the developer menu to a screen, also to one that nothing opens in play. A feature offers one by an entry in its own catalogue:
/// <code>
/// public DevDoor BackpackDoor => assets.Get&lt;DevDoor&gt;(it => it.To("Backpack", stack => stack.Push(Backpack)));
/// </code>
public sealed class DevDoor
{
    public string Title { get; private set; } = "";
    public Func<FlowStack, Task> Open { get; private set; } = _ => Task.CompletedTask;

    public void To(string title, Func<FlowStack, Task> open)
    {
        Title = title;
        Open = open;
    }
}
