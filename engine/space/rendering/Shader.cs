using System.Text;
using Raylib_cs;

namespace Engine;

/// A program on the graphics card and its settings by name.
sealed unsafe class Shader
{
    readonly Dictionary<string, int> _places = [];
    readonly uint _program;

    public Shader(string vertexFile, params string[] fragmentFiles)
    {
        fixed (byte* vertex = Code("follow.glsl", vertexFile), fragment = Code(fragmentFiles))
            _program = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
    }

    public void Use() => Rlgl.EnableShader(_program);

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);
    public void Set(string name, int value) => Set(name, &value, ShaderUniformDataType.Int);
    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);
    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);
    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Set(name, first, ShaderUniformDataType.Vec4, values.Length);
    }

    /// The graphics card counts columns where we count rows.
    public void Set(string name, in Matrix4x4 value) => Rlgl.SetUniformMatrix(Place(name), Matrix4x4.Transpose(value));

    public void Bind(string name, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        OpenGl.ReadPlainly(slot);
        Set(name, slot);
    }

    void Set(string name, void* value, ShaderUniformDataType type, int count = 1) => Rlgl.SetUniform(Place(name), value, (int)type, count);

    int Place(string name)
    {
        if (_places.TryGetValue(name, out var place))
            return place;
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
            return _places[name] = Rlgl.GetLocationUniform(_program, (sbyte*)text);
    }

    static byte[] Code(params string[] files)
    {
        var code = new MemoryStream();
        foreach (var file in files)
            using (var stream = typeof(Shader).Assembly.GetManifestResourceStream(file)!)
                stream.CopyTo(code);
        code.WriteByte(0);
        return code.ToArray();
    }
}
