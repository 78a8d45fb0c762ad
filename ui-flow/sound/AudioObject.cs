namespace Vistrel;

public sealed class AudioObject(string name, IAudioConfig audioConfig) : ITypedItem
{
    public string TypeName { get; private set; } = name;

    public IAudioConfig AudioConfig => audioConfig;

    public void SetTypeName(string typeName) => TypeName = typeName;
}
