/*
 * Runs the kinds of sequence over small steps and compares what they said, in order, in a shared
 * list. Most steps finish within Run, so results can be read straight after the call; Wait and
 * Until are the ones that hold a sequence up. Wait parks a callback in a trigger handle and later
 * restarts the sequence from its own index. Play runs a sequence under a fresh token source and
 * demands that it succeeds at once.
 */
namespace Tests.UiFlow;

public sealed class SequenceTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly List<string> _said = [];
    CancellationTokenSource _source = new();

    public void Dispose() => _loop.Dispose();

    sealed class Step(Action act) : SequenceStep
    {
        public override Task Run(CancellationToken token)
        {
            act();
            return Task.CompletedTask;
        }
    }

    /// Waits for the game, as the steps of tutorials do.
    sealed class Wait(SequenceTriggerHandle handle) : IResumableSequenceStep
    {
        int _index;
        IResumableSequence? _sequence;
        bool _complete;

        public void SetSequenceContext(int sequenceStepIndex, IResumableSequence resumableSequence)
        {
            _index = sequenceStepIndex;
            _sequence = resumableSequence;
        }

        public bool DidComplete() => _complete;

        public void ResetCompletion() => _complete = false;

        public Task Run(CancellationToken token)
        {
            // The returned task is complete either way, so the sequence learns from DidComplete
            // whether to stop here. A step that is already complete must not hook itself to the
            // handle again.
            if (!_complete)
                handle.OnComplete = Complete;
            return Task.CompletedTask;
        }

        async Task Complete(CancellationToken token)
        {
            // The order matters: the handle is released and the step marked complete before the
            // sequence resumes at this same index. Otherwise the step would hook itself up once
            // more and the sequence would stop here again.
            handle.OnComplete = null;
            _complete = true;
            await _sequence!.Run(_index, token);
        }
    }

    [Fact]
    public void A_sequence_stops_where_it_waits_and_goes_on_inside_the_trigger()
    {
        var rolled = new SequenceTriggerHandle();
        var helped = new SequenceTriggerHandle();
        var sequence = new ResumableSequence { ChildSteps = [Say("hello"), new Wait(rolled), Say("well done"), new Wait(helped), Say("bye")] };
        sequence.SetCallback(index => _said.Add($"{index} done"));
        // Run returns the index it stopped at, here that of the first Wait.
        Assert.Equal(1, Result(sequence.Run(0, default)));
        Assert.True(rolled.IsActive);
        Assert.True(rolled.Trigger(default).IsCompleted);
        Assert.False(rolled.IsActive);
        Assert.Equal(["hello", "1 done", "well done"], _said);
        // The handle was released by its first use, so this second trigger says nothing.
        rolled.Trigger(default);
        helped.Trigger(default);
        Assert.Equal(["hello", "1 done", "well done", "3 done", "bye"], _said);
        // An index past the five steps runs nothing and comes back unchanged.
        Assert.Equal(7, Result(sequence.Run(7, default)));
    }

    [Theory]
    [InlineData(false, "one, two, tidy")]
    [InlineData(true, "one, two, three, tidy")]
    public void A_skip_lets_the_running_step_end_and_tidies_up(bool allowExecution, string said)
    {
        var handle = new SequenceSkipHandle();
        var sequence = new SequenceWithSkip
        {
            Dependency = handle,
            AllowExecutionAfterSkip = allowExecution,
            ChildSteps = [Say("one"), new Step(() => { handle.Skip(); _said.Add("two"); }), Say("three")],
            StepsOnSkip = [Say("tidy")],
        };
        Play(sequence);
        Assert.Equal(said, string.Join(", ", _said));
        Assert.Null(handle.OnSkip);
    }

    [Fact]
    public void A_failed_run_no_longer_listens_for_a_skip()
    {
        var handle = new SequenceSkipHandle();
        var sequence = new SequenceWithSkip { Dependency = handle, ChildSteps = [new Step(() => throw new InvalidOperationException())] };
        // The step throws while Run is being called, yet the exception must arrive in the task and
        // not at the caller.
        Assert.True(sequence.Run(default).IsFaulted);
        Assert.Null(handle.OnSkip);
    }

    [Fact]
    public void Cancelling_ends_every_kind_of_sequence_in_its_own_way()
    {
        // The lambda reads the field when it runs, so it cancels the source that Play has just
        // made.
        ISequenceStep[] steps = [new Step(() => _source.Cancel()), Say("next")];
        Play(new SequenceScriptableObject { ChildSteps = steps });
        // Cancelling is no skip: the steps for a skip stay unsaid too.
        Play(new SequenceWithSkip { ChildSteps = steps, StepsOnSkip = steps });
        Play(new ResumableSequence { ChildSteps = steps });
        Assert.Empty(_said);
        // A plain Sequence does not look at the token between steps, so the second one still runs.
        Play(new Sequence { ChildSteps = steps });
        Assert.Equal(["next"], _said);
    }

    [Fact]
    public void Parallel_steps_begin_together_and_end_with_the_last()
    {
        var first = new TaskCompletionSource();
        var second = new TaskCompletionSource();
        // The speaking step is last in the list but is heard at once, since no step waits for the
        // one before it.
        var run = new ParallelSequence { ChildSteps = [new Until(first.Task), new Until(second.Task), Say("begun")] }.Run(default);
        Assert.Equal(["begun"], _said);
        second.SetResult();
        Assert.False(run.IsCompleted);
        first.SetResult();
        Assert.True(run.IsCompleted);
    }

    sealed class Until(Task task) : SequenceStep
    {
        public override Task Run(CancellationToken token) => task;
    }

    Step Say(string word) => new(() => _said.Add(word));

    void Play(ISequenceStep sequence)
    {
        // A cancelled source stays cancelled, so each run needs its own.
        _source = new();
        Assert.True(sequence.Run(_source.Token).IsCompletedSuccessfully);
    }

    /// <summary>
    /// Returns -1 for a task still running, because reading its Result would block the test.
    /// </summary>
    static int Result(Task<int> run) => run.IsCompleted ? run.Result : -1;
}
