namespace Tallymar;

/// The seconds of a show that begins with a burst, from its duration and the shares of it.
readonly struct BurstTimes(float duration, float burstRate, float overlap, float rest)
{
    public float Burst => duration * burstRate;

    /// Until the fragments go on, which may be before the burst is over.
    public float Lead => duration * (burstRate - overlap);

    /// What each fragment has for its way after the burst.
    public float Onward => duration - Burst;

    /// From the lead to the end, with a rest for the stragglers.
    public float Closing => duration - Lead + duration * rest;
}
