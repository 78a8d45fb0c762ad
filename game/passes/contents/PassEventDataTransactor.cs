namespace Wendlow;

/// The seasons of all grouped passes.
public sealed class PassEventDataTransactor : UserDataItemTransactor<PassEventData>;
