namespace Workshop;

/// The colours of a place, and what its cloth, its soil and its air are to show.
sealed record LookPlan(string Name, string Cloth, string[] Ground, string[] Sky, string? Aurora, string Water, string? Weave, string? Soil, string? Flake);
