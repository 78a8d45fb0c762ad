namespace Wendlow.Server;

/// Asks a service for simulated players. The seed counts only when the world is made; without one, every world is another.
public sealed record Others(long? Seed = null);
