using System.Runtime.CompilerServices;

namespace Wendlow;

/// The moments for which a tutorial can wait, and those that make one needless. The home screen and its page of the locals tell of them.
partial class TutorialAssets
{
    public SequenceTriggerHandle DiceRollDoneTriggerHandle => Trigger();
    public SequenceTriggerHandle ShieldCollectedTriggerHandle => Trigger();

    public SequenceTriggerHandle JobsAvailableTrigger => Trigger();

    public SequenceSkipHandle AlreadyTravelledSkipHandle => assets.Get<SequenceSkipHandle>();

    // The locals of the first city.
    public SequenceTriggerHandle CanHelpLocalTriggerHandle => Trigger();
    public SequenceTriggerHandle HelpCityViewShownTriggerHandle => Trigger();
    public SequenceTriggerHandle HelpedLocalTriggerHandle => Trigger();
    public SequenceSkipHandle HelpCitySkipHandle => assets.Get<SequenceSkipHandle>();

    /// From one tutorial to the next.
    public SequenceTriggerHandle FirstHelpTrigger => Trigger();

    /// The ticket to the next city is hers, and is about to fly to the map.
    public SequenceTriggerHandle TicketTriggerHandle => Trigger();

    // What levels bring.
    public SequenceTriggerHandle MultiplierAnimationTrigger => Trigger();
    public SequenceTriggerHandle SpinWheelTriggerPreSpin => Trigger();
    public SequenceTriggerHandle SpinWheelTriggerSpinTheWheel => Trigger();

    public SequenceTriggerHandle SpinWheelTriggerPostSpin => Trigger();

    SequenceTriggerHandle Trigger([CallerMemberName] string name = "") => assets.Get<SequenceTriggerHandle>(it => it.Name = name, name);
}
