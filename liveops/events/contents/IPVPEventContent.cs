/*
 * Marks content with a plain `GameEvent`; `FeatureContentTupleExtensions` tests for it first.
 */
namespace LiveOps;

public interface IPVPEventContent : IGameEventContent<GameEvent>;
