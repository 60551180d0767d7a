using System.Reflection;
using System.Text;

namespace Pallmere.Engine.Assets;

/// <summary>A document that comes with the game.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    private string? _text;

    public string Name { get; } = name;

    public byte[] Bytes { get; } = bytes;

    public string Text => _text ??= Encoding.UTF8.GetString(Bytes);

    /// <summary>Reads a file that is embedded in the assembly.</summary>
    public static TextAsset Read(Assembly assembly, string file)
    {
        using var stream = assembly.GetManifestResourceStream(file)!;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return new TextAsset(Path.GetFileNameWithoutExtension(file), bytes);
    }
}
