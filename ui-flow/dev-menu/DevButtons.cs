namespace Vistrel;

/// Buttons that the developer menu lists for as long as a screen waits.
public static class DevButtons
{
    public static void AddDevButton(this FlowActions actions, string label, Func<Task> handler) => actions.Add(new FlowAction(PressOf(label), handler));

    public static void AddDevButton(this FlowActions actions, string label, Action handler) => actions.Add(new FlowAction(PressOf(label), handler));

    static Func<CancellationToken, Task> PressOf(string label) => end => DevMenuViewController.Instance.WaitForContextButton(label, end);
}
