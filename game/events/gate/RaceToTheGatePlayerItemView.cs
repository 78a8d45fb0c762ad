namespace Wendlow;

/// A traveller on her way to the gate.
public sealed class RaceToTheGatePlayerItemView(ItemVisualsHandle rewardVisuals) : GameEventPlayerItemView(rewardVisuals);
