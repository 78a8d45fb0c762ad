using System.Globalization;

namespace Wendlow;

/// A bare event with a switch and a prefix, which nothing uses. A new event for a group derives from `PVPGameEventContent`.
public class TemplateCoolerPvpEvent : EventContent
{
    public bool Enabled { get; set; }
    public int GameEventIdPrefix { get; set; }
    public int DummyGameSpecificThing1 { get; set; }
    public int DummyGameSpecificThing2 { get; set; }
    public int DummyGameSpecificThing3 { get; set; }

    public override string EventIdPrefix() => GameEventIdPrefix.ToString(CultureInfo.InvariantCulture) + "_";
}
