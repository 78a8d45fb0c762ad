using System.Globalization;

namespace Wendlow;

/// Most events begin as a copy of `gate/`. This one is for an event that shares nothing with the others: the three numbers stand for its own.
/// One for a group derives from `PVPGameEventContent`.
public class TemplateCoolerPvpEvent : EventContent
{
    public bool Enabled { get; set; }
    public int GameEventIdPrefix { get; set; }
    public int DummyGameSpecificThing1 { get; set; }
    public int DummyGameSpecificThing2 { get; set; }
    public int DummyGameSpecificThing3 { get; set; }

    public override string EventIdPrefix() => GameEventIdPrefix.ToString(CultureInfo.InvariantCulture) + "_";
}
