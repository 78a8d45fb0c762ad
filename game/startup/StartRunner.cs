using System.Diagnostics;

namespace Wendlow;

/// Works through the steps of the start. `tell` shows a failure until the player closes it, or its token says that the step has worked after all.
sealed class StartRunner(Action<float> moveBar, Func<Exception, CancellationToken, Task> tell)
{
    /// Seconds of real time between two tries.
    const float Pause = 1;

    public async Task Run(IEnumerable<StartStep> steps, CancellationToken token)
    {
        foreach (var step in steps)
        {
            var began = Stopwatch.GetTimestamp();
            if (await Try(step, token) is { } failure)
            {
                LogFailure(step, failure);
                if (step.Kind == StartStepKind.Required)
                    await Insist(step, failure, token);
            }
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
            return e;
        }
    }

    static void LogFailure(StartStep step, Exception failure) => Log.Error($"The step \"{step.Name}\" of the start has failed.", failure);

    /// Tries on behind the report, which comes again if the player closes it too soon. The log gets only what is new.
    async Task Insist(StartStep step, Exception failure, CancellationToken token)
    {
        using var over = new CancellationTokenSource();
        var told = tell(failure, over.Token);
        while (true)
        {
            await Game.Seconds(Pause, token, Clock.Real);
            if (await Try(step, token) is not { } next)
                break;
            var isNew = next.Message != failure.Message;
            if (isNew)
                LogFailure(step, next);
            if (isNew || told.IsCompleted)
                told = tell(next, over.Token);
            failure = next;
        }
        over.Cancel();
    }
}
