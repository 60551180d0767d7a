using System.Runtime.InteropServices;

namespace Pallmere.Engine.Rendering;

/// <summary>
/// Named values for shaders, either of one material, of one renderer, or shared by all (see <see cref="ShaderGlobals"/>).
/// </summary>
public sealed class ShaderValues
{
    private readonly List<Entry> _entries = [];

    private enum Kind
    {
        Number,
        Integer,
        Vector,
        Texture,
    }

    private struct Entry
    {
        public ShaderProperty Property;
        public Kind Kind;
        public Vector4 Value;
        public Texture? Texture;
    }

    internal bool IsEmpty => _entries.Count == 0;

    public ShaderValues Set(ShaderProperty property, float value) => Set(property, Kind.Number, new Vector4(value, 0, 0, 0));

    public ShaderValues Set(ShaderProperty property, int value) => Set(property, Kind.Integer, new Vector4(value, 0, 0, 0));

    public ShaderValues Set(ShaderProperty property, Vector4 value) => Set(property, Kind.Vector, value);

    public ShaderValues Set(ShaderProperty property, Color value) => Set(property, Kind.Vector, value);

    /// <summary>Sets a texture. Shaders read white from a texture that is null or was never set.</summary>
    public ShaderValues Set(ShaderProperty property, Texture? value) => Set(property, Kind.Texture, default, value);

    /// <summary>The value, or zero if it was never set. A single number is stored in x.</summary>
    public Vector4 Get(ShaderProperty property) => TryGet(property, out var value) ? value : default;

    public float GetFloat(ShaderProperty property) => Get(property).X;

    public int GetInt(ShaderProperty property) => (int)Get(property).X;

    public Texture? GetTexture(ShaderProperty property)
    {
        var index = IndexOf(property);
        return index < 0 ? null : _entries[index].Texture;
    }

    public bool TryGet(ShaderProperty property, out Vector4 value)
    {
        var index = IndexOf(property);
        value = index < 0 ? default : _entries[index].Value;
        return index >= 0;
    }

    public void CopyFrom(ShaderValues other)
    {
        _entries.Clear();
        _entries.AddRange(other._entries);
    }

    public void Clear() => _entries.Clear();

    internal void Apply(ShaderProgram program)
    {
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(_entries))
            Apply(program, entry, entry.Value, entry.Texture);
    }

    /// <summary>Removes the values from the program, so that the next material with the same shader doesn't use them.</summary>
    internal void Withdraw(ShaderProgram program)
    {
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(_entries))
            Apply(program, entry, default, null);
    }

    private static void Apply(ShaderProgram program, in Entry entry, Vector4 value, Texture? texture)
    {
        switch (entry.Kind)
        {
            case Kind.Number: program.Set(entry.Property, value.X); break;
            case Kind.Integer: program.Set(entry.Property, (int)value.X); break;
            case Kind.Vector: program.Set(entry.Property, value); break;
            default: program.Set(entry.Property, texture); break;
        }
    }

    private ShaderValues Set(ShaderProperty property, Kind kind, Vector4 value, Texture? texture = null)
    {
        var entry = new Entry { Property = property, Kind = kind, Value = value, Texture = texture };
        var index = IndexOf(property);
        if (index < 0)
            _entries.Add(entry);
        else
            _entries[index] = entry;
        return this;
    }

    private int IndexOf(ShaderProperty property)
    {
        for (var i = 0; i < _entries.Count; i++)
        {
            if (_entries[i].Property == property)
                return i;
        }

        return -1;
    }
}
