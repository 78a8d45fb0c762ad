namespace Wendlow.Server;

/// All that keeps teams. Real and simulated players must use the same ones, since each hears there what the others do.
sealed record TeamServices(Teams Teams, Chat Chat, Gifts Gifts);
