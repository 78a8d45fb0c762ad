namespace Wendlow;

/// An event's popup with a button that opens its explanation.
public interface IExplainedEventView
{
    VistrelButton InfoButton { get; }
}
