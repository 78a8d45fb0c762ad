using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// Rounds off what would be too loud for the sound card when several sounds meet. Everything below stays as it is.
static unsafe class Limiter
{
    /// Of the full range. Between its samples a wave rises a little higher still.
    const float Knee = 0.6f, Ceiling = 0.8f;

    public static void Attach() => Raylib.AttachAudioMixedProcessor(&Process);

    internal static float Limit(float sample) => MathF.Abs(sample) <= Knee
        ? sample
        : MathF.CopySign(Knee + (Ceiling - Knee) * MathF.Tanh((MathF.Abs(sample) - Knee) / (Ceiling - Knee)), sample);

    /// The sound card's own thread asks for this, in stereo.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Process(void* samples, uint frames)
    {
        foreach (ref var sample in new Span<float>(samples, (int)frames * 2))
            sample = Limit(sample);
    }
}
