namespace Vistrel;

/// A sound under its name.
public sealed class AudioObject(string name, IAudioConfig audioConfig) : ITypedObject
{
    public string TypeName { get; set; } = name;

    public IAudioConfig AudioConfig => audioConfig;
}
