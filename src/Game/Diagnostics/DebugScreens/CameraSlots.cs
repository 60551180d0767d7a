using System.Globalization;

namespace Pallmere.Game.Diagnostics;

/// <summary>
/// Stores numbered camera positions in the device's preferences. Each consists of the point that the camera looks at, and its distance as
/// the fourth value.
/// </summary>
public static class CameraSlots
{
    private static readonly string[] Prefixes = ["__CamX_", "__CamY_", "__CamZ_", "__CamZoom_"];

    public static void SetCameraPrefs(int id, Vector4 view)
    {
        for (var i = 0; i < Prefixes.Length; i++)
            Preferences.SetFloat(Prefixes[i] + id, view[i]);
    }

    /// <param name="otherwise">The value for a slot that was never saved.</param>
    public static Vector4 GetCameraPrefs(int id, Vector4 otherwise) =>
        new([.. Prefixes.Select((prefix, i) => Preferences.GetFloat(prefix + id, otherwise[i]))]);

    public static string Export(int slots, Vector4 otherwise) => string.Join(
        ';',
        Enumerable.Range(0, slots).Select(id => GetCameraPrefs(id, otherwise))
            .SelectMany(static view => new[] { view.X, view.Y, view.Z, view.W })
            .Select(static value => value.ToString(CultureInfo.InvariantCulture)));

    /// <summary>Reads all slots from a text. An incomplete position at the end is ignored.</summary>
    public static void Import(string text)
    {
        foreach (var (id, parts) in text.Split(';').Chunk(Prefixes.Length).Where(static parts => parts.Length == Prefixes.Length).Index())
            SetCameraPrefs(id, Parse(parts));
    }

    public static Vector4 Parse(IEnumerable<string> values) => new([.. values.Select(ToFloat)]);

    private static float ToFloat(string text) =>
        (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            || float.TryParse(text, SystemLanguage.Culture, out value)) && float.IsFinite(value) ? value : 0;
}
