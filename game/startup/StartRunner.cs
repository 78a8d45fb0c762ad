using System.Diagnostics;

namespace Wendlow;

/// Works through the steps of the start. `tell` shows a failure to the player and ends when the step may be tried again.
sealed class StartRunner(Action<float> moveBar, Func<Exception, Task> tell)
{
    public async Task Run(IEnumerable<StartStep> steps, CancellationToken token)
    {
        foreach (var step in steps)
        {
            var began = Stopwatch.GetTimestamp();
            while (await Try(step, token) is { } failure && step.Kind == StartStepKind.Required)
                await tell(failure);
            Log.Info($"{step.Name} took {Stopwatch.GetElapsedTime(began).TotalMilliseconds:F0} ms.", "Start");
            if (step.Loaded > 0)
                moveBar(step.Loaded);
        }
    }

    static async Task<Exception?> Try(StartStep step, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        try
        {
            await step.Run();
            return null;
        }
        catch (Exception e) when (!token.IsCancellationRequested && step.Kind is StartStepKind.Required or StartStepKind.Optional)
        {
            Log.Error($"The step \"{step.Name}\" of the start has failed.", e);
            return e;
        }
    }
}
