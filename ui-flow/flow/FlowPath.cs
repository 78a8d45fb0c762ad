using System.Globalization;

namespace Vistrel;

/// Steps that lead through the screens: each names an action, which runs by itself or waits for the player to do exactly this.
public sealed class FlowPath
{
    int _index;
    int _passes;
    Action? _abandoned;

    public FlowPath() : this([])
    {
    }

    public FlowPath(IReadOnlyList<FlowPathStep> steps, Func<CancellationToken, Task>? onComplete = null)
    {
        Steps = steps;
        OnComplete = onComplete;
    }

    /// For a game that was opened through a link. No screen answers links yet, so there is nothing to do on the way.
    public FlowPath(string deeplinkURL) : this([])
    {
        FromDeepLink = deeplinkURL != "";
    }

    public IReadOnlyList<FlowPathStep> Steps { get; }

    /// Runs before the last step counts as done. Tutorials have one: by it `GoHome` and `DropLostFlowPath` know that their path has to stay.
    public Func<CancellationToken, Task>? OnComplete { get; set; }

    public bool FromDeepLink { get; init; }
    public bool HasActiveSteps => _index < Steps.Count;

    /// Without a name when there is none left.
    public FlowPathStep CurrentStep => HasActiveSteps ? Steps[_index] : default;

    /// The stack follows another path by now.
    internal bool IsAbandoned
    {
        get;
        set
        {
            field = value;
            if (value)
                Guard.CallAll(_abandoned);
        }
    }

    /// The same step stays the current one when `OnComplete` fails.
    public async Task ConsumeStep(CancellationToken token)
    {
        if (OnComplete != null && _index == Steps.Count - 1)
            await OnComplete(token);
        _index++;
        _passes = 0;
    }

    public void Reset()
    {
        _index = 0;
        _passes = 0;
    }

    internal Task WhenAbandoned(CancellationToken token) => Tasks.Next(listener => _abandoned += listener, listener => _abandoned -= listener, token);

    /// Called when a screen offers the current step.
    internal void TakeUp() => _passes = 0;

    /// Counts a pass of the root screen that begins. True when two have gone by and no screen has taken up the step.
    internal bool LeadsNowhere() => HasActiveSteps && OnComplete == null && ++_passes > 2;
}

/// The action of this name, done by the player when `Interactive`. The payload says more, such as which tab.
public readonly record struct FlowPathStep(string? Name, bool Interactive = false, string? Payload = null)
{
    /// The payload as the number of a tab or an item; 0 when it is none.
    public int Number => int.TryParse(Payload, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
