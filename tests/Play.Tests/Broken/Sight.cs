using System.Text.RegularExpressions;

namespace Pallmere.Play.Tests;

/// <summary>
/// Everything that a player can see at one moment: the screens with their texts, pictures and positions, the camera, the farmer, and what
/// is selected. Running timers always count as equal.
/// </summary>
internal sealed partial class Sight
{
    // The distance in pixels or world units below which nobody notices a movement.
    private const float Unnoticed = 6;

    private readonly Dictionary<object, int> _parts = new(ReferenceEqualityComparer.Instance);

    public Sight(Player player)
    {
        foreach (var canvas in LoadedScenes.FindAll<UiCanvas>())
        {
            if (canvas.IsRoot)
                Add(canvas.SceneObject);
        }

        if (!player.IsInActiveZone)
            return;
        if (Player.Preview is { } preview)
            AddModel(preview.SceneObject, 1);
        var world = player.Services.GameWorldReferenceService;
        if (world.GameCamera is { } camera)
            Note(camera, Vector3.Round(camera.BuildModeCursor * 4), MathF.Round(camera.Camera.Transform.Position.Y * 4));
        if (world.PlayerCharacter is { } farmer)
            Note(farmer, Vector3.Round(farmer.Transform.Position * 4), player.Services.InteractionQueueService.HasQueuedInteractions());
    }

    /// <summary>Returns what differs, or is only visible in one of the two.</summary>
    public List<object> Differences(Sight other) =>
    [
        .. _parts.Where(part => !other._parts.TryGetValue(part.Key, out var look) || look != part.Value).Select(static part => part.Key),
        .. other._parts.Keys.Where(part => !_parts.ContainsKey(part)),
    ];

    private void Note(object part, params ReadOnlySpan<object?> looks)
    {
        var hash = default(HashCode);
        foreach (var look in looks)
            hash.Add(look);
        _parts[part] = hash.ToHashCode();
    }

    private void Add(SceneObject element)
    {
        if (!element.IsActive)
            return;
        if (element.Transform is not Rectangle place)
        {
            AddModel(element, 2);
            return;
        }

        var hash = default(HashCode);
        hash.Add(MathF.Round(place.LocalScale.X * 2));
        hash.Add(Vector2.Round((place.AnchoredPosition + place.Size) / Unnoticed));
        foreach (var component in element.Components)
        {
            if (!component.Enabled)
                continue;
            hash.Add(component switch
            {
                Label label => Timers().Replace(label.Text, "") as object,
                Image image => (image.Sprite, image.Color.A > 0.5f),
                Toggle toggle => toggle.IsOn,
                CanvasGroup group => group.Alpha > 0.5f,
                Graphic graphic => graphic.Color.A > 0.5f,
                _ => null,
            });
        }

        _parts[element] = hash.ToHashCode();
        foreach (var child in element.Children)
            Add(child);
    }

    /// <summary>The bones of a character are ignored, because they always move.</summary>
    private void AddModel(SceneObject model, int depth)
    {
        if (!model.IsActive || depth == 0)
            return;
        Note(model, Vector3.Round(model.Transform.LocalRotation.ToEuler() / 10));
        foreach (var part in model.Children)
            AddModel(part, depth - 1);
    }

    [GeneratedRegex(@"\d+:\d\d|\d+ ?(s|m|h|d|min|sec|Std|Tg|T)\b")]
    private static partial Regex Timers();
}
