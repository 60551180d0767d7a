using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>
/// A compiled pair of shaders from the folder Shaders, with the given switches defined. The text of Common.glsl comes before each shader.
/// </summary>
public sealed class ShaderProgram
{
    private static readonly Dictionary<string, ShaderProgram> Compiled = [];
    private static readonly Dictionary<string, string> Sources = [];

    private readonly Dictionary<int, int> _locations = [];
    private readonly Dictionary<int, int> _units = [];
    private readonly int _generation = Gpu.Generation;
    private readonly uint _program;

    private ShaderProgram(string name, IEnumerable<string> switches)
    {
        var gl = Gpu.GL;
        var header = "#version 330 core\n" + string.Concat(switches.Select(static text => $"#define {text}\n")) + Read("Common.glsl");
        var vertex = Compile(ShaderType.VertexShader, name + ".vert", header);
        var fragment = Compile(ShaderType.FragmentShader, name + ".frag", header);
        _program = gl.CreateProgram();
        gl.AttachShader(_program, vertex);
        gl.AttachShader(_program, fragment);
        gl.LinkProgram(_program);
        if (gl.GetProgram(_program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"Shader {name} doesn't link: {gl.GetProgramInfoLog(_program)}");
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        GiveSamplersUnits(gl);
    }

    /// <summary>False when the window that the program was compiled for has been closed.</summary>
    internal bool IsValid => _generation == Gpu.Generation;

    /// <summary>Returns the program with these switches and with the shared ones that the shader knows.</summary>
    public static ShaderProgram Get(string name, params string[] switches)
    {
        var known = Read(name + ".vert") + Read(name + ".frag") + Read("Common.glsl");
        var all = switches.Concat(ShaderGlobals.Switches.Where(text => known.Contains(text, StringComparison.Ordinal))).Order().ToList();
        var key = name + " " + string.Join(' ', all);
        if (!Compiled.TryGetValue(key, out var program))
            Compiled[key] = program = new ShaderProgram(name, all);
        return program;
    }

    /// <summary>Textures are white until they are set.</summary>
    public void Use()
    {
        Gpu.GL.UseProgram(_program);
        FrameStatistics.Current.ShaderChanges++;
        foreach (var unit in _units.Values)
            Bind(unit, Texture.White);
    }

    public void Set(ShaderProperty property, float value) => Gpu.GL.Uniform1(Location(property), value);

    public void Set(ShaderProperty property, int value) => Gpu.GL.Uniform1(Location(property), value);

    public void Set(ShaderProperty property, Vector3 value) => Gpu.GL.Uniform3(Location(property), value);

    public void Set(ShaderProperty property, Vector4 value) => Gpu.GL.Uniform4(Location(property), value);

    public void Set(ShaderProperty property, Texture? value)
    {
        if (_units.TryGetValue(property.Id, out var unit))
            Bind(unit, value ?? Texture.White);
    }

    public unsafe void Set(ShaderProperty property, in Matrix4x4 value)
    {
        fixed (Matrix4x4* matrix = &value)
            Gpu.GL.UniformMatrix4(Location(property), 1, false, (float*)matrix);
    }

    internal static void DropAll()
    {
        foreach (var program in Compiled.Values)
            Gpu.GL.DeleteProgram(program._program);
        Compiled.Clear();
    }

    private static void Bind(int unit, Texture texture)
    {
        Gpu.GL.ActiveTexture(TextureUnit.Texture0 + unit);
        texture.Bind();
    }

    private static uint Compile(ShaderType type, string file, string header)
    {
        var gl = Gpu.GL;
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, header + "\n#line 1\n" + Read(file));
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"Shader {file} doesn't compile: {gl.GetShaderInfoLog(shader)}");
        return shader;
    }

    private static string Read(string file)
    {
        if (Sources.TryGetValue(file, out var text))
            return text;
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream("Shaders/" + file)
            ?? throw new FileNotFoundException($"There is no shader {file} in Rendering/Shaders.");
        using var reader = new StreamReader(stream);
        return Sources[file] = reader.ReadToEnd();
    }

    /// <summary>Samplers of different types may not share a texture unit, so each gets its own from the start.</summary>
    private void GiveSamplersUnits(GL gl)
    {
        gl.UseProgram(_program);
        var count = gl.GetProgram(_program, ProgramPropertyARB.ActiveUniforms);
        for (var i = 0u; i < count; i++)
        {
            var name = gl.GetActiveUniform(_program, i, out _, out var type);
            if (type is not (UniformType.Sampler2D or UniformType.Sampler2DShadow))
                continue;
            ShaderProperty property = name;
            var unit = _units[property.Id] = _units.Count;
            gl.Uniform1(gl.GetUniformLocation(_program, name), unit);
        }
    }

    private int Location(ShaderProperty property)
    {
        if (!_locations.TryGetValue(property.Id, out var location))
            _locations[property.Id] = location = Gpu.GL.GetUniformLocation(_program, property.Name);
        return location;
    }
}
