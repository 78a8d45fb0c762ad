namespace Vistrel;

/// Walks a tree from leaf to leaf. Steps of the terminal type count as leaves, whatever they hold.
public sealed class FlatProgressionPath(IProgressionPath progressionPath, Type? terminalType = null)
{
    /// False for a leaf in a loop that has begun anew, and for a root without steps. At the last leaf the path stays where it is, and says true.
    public bool Increment() => Move(progressionPath.Increment);

    /// Going back into another branch leads to its first leaf.
    public bool Decrement() => Move(progressionPath.Decrement);

    bool Move(Func<bool> move)
    {
        if (!progressionPath.Completed())
            Descend();
        var left = new Stack<int>();
        while (!move())
        {
            var place = progressionPath.CurrentStepIndex();
            if (!progressionPath.Close())
            {
                Return(left);
                break;
            }
            left.Push(place);
        }
        Descend();
        return !progressionPath.Completed();
    }

    void Descend()
    {
        while (progressionPath.CurrentStep()?.GetType() != terminalType && progressionPath.Unpack())
        {
        }
    }

    /// Enters the levels again that were left, since there was nothing beyond them.
    void Return(IEnumerable<int> places)
    {
        foreach (var place in places)
        {
            progressionPath.Unpack();
            for (var i = 0; i < place; i++)
                progressionPath.Increment();
        }
    }
}
