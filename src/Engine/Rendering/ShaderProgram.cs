using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>A compiled pair of shaders from the folder Shaders, with the given switches defined.</summary>
public sealed class ShaderProgram
{
    private static readonly Dictionary<string, ShaderProgram> Compiled = [];

    private readonly Dictionary<string, int> _locations = [];
    private readonly uint _program;

    private ShaderProgram(string name, string[] switches)
    {
        var gl = Gpu.GL;
        var vertex = Compile(ShaderType.VertexShader, name + ".vert", switches);
        var fragment = Compile(ShaderType.FragmentShader, name + ".frag", switches);
        _program = gl.CreateProgram();
        gl.AttachShader(_program, vertex);
        gl.AttachShader(_program, fragment);
        gl.LinkProgram(_program);
        if (gl.GetProgram(_program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader {name} doesn't link: {gl.GetProgramInfoLog(_program)}");
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
    }

    public static ShaderProgram Get(string name, params string[] switches)
    {
        var key = switches.Length == 0 ? name : name + " " + string.Join(' ', switches);
        if (!Compiled.TryGetValue(key, out var program))
            Compiled[key] = program = new ShaderProgram(name, switches);
        return program;
    }

    public void Use() => Gpu.GL.UseProgram(_program);

    public void Set(string name, float value) => Gpu.GL.Uniform1(Location(name), value);

    public void Set(string name, int value) => Gpu.GL.Uniform1(Location(name), value);

    public void Set(string name, Vector3 value) => Gpu.GL.Uniform3(Location(name), value);

    public void Set(string name, Vector4 value) => Gpu.GL.Uniform4(Location(name), value);

    public unsafe void Set(string name, in Matrix4x4 value)
    {
        fixed (Matrix4x4* matrix = &value)
            Gpu.GL.UniformMatrix4(Location(name), 1, false, (float*)matrix);
    }

    internal static void DropAll()
    {
        foreach (var program in Compiled.Values)
            Gpu.GL.DeleteProgram(program._program);
        Compiled.Clear();
    }

    private static uint Compile(ShaderType type, string file, string[] switches)
    {
        var gl = Gpu.GL;
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, "#version 330 core\n" + string.Concat(switches.Select(name => $"#define {name}\n")) + Read(file));
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"Shader {file} doesn't compile: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    private static string Read(string file)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream("Shaders/" + file)
            ?? throw new FileNotFoundException($"There is no shader {file} in Rendering/Shaders.");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    private int Location(string name)
    {
        if (!_locations.TryGetValue(name, out var location))
            _locations[name] = location = Gpu.GL.GetUniformLocation(_program, name);
        return location;
    }
}
