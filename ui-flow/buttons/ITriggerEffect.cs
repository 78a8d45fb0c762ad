namespace Vistrel;

/// A small reaction that is set off and then runs by itself: a punch, a fade, a sound.
public interface ITriggerEffect
{
    void Trigger();
}
