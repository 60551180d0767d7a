namespace Pallmere.Game.World;

/// <summary>A single photograph for all icons that requested it.</summary>
public sealed class CaptureTask(Key zoneType, ZonePlayerCustomizationState? customizationOverrideData = null)
{
    public Key ZoneType => zoneType;

    /// <summary>The clothes that the character wears in the picture. Without them, the character has the player's own look.</summary>
    public ZonePlayerCustomizationState? CustomizationOverrideData => customizationOverrideData;

    public int Priority { get; set; }
    public Action<RenderTarget?>? CompleteCallback { get; set; }
    public Func<int, int>? UpdateCaptureTaskPriorityCallback { get; set; }
}
