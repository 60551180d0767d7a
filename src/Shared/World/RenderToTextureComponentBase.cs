using Modules.ZoneSimulation.State;

namespace Pallmere.Shared.World;

/// <summary>Takes pictures of models.</summary>
public abstract class RenderToTextureComponentBase : Component
{
    /// <summary>Takes a picture, or returns null if that fails. The next picture overwrites it.</summary>
    /// <param name="customizationOverrideData">The look of a character, in place of the player's own.</param>
    public abstract Task<RenderTarget?> CaptureAsync(Key zoneType, ZonePlayerCustomizationState? customizationOverrideData);
}
