namespace Workshop;

/// One tone, or one sound that glides from one pitch to another. Times in seconds, pitches in hertz.
readonly record struct Note(double Start, double Length, double From, double To)
{
    public double PitchAt(double time) => From == To ? From : From * Math.Pow(To / From, Math.Clamp(time / Length, 0, 1));
}
