/*
 * Switches components, services, camera layers and sun shadows on and off while the game runs.
 * Only the component switch keeps a record of its own; the other methods read and write the state
 * of the object concerned.
 */
namespace Shared.Utils;

/// <summary>The switches of the developers' graphics screen.</summary>
public static class GFXCheatsUtils
{
    /// <summary>
    /// Keyed by the type argument. A non-empty list means that the type counts as disabled.
    /// </summary>
    private static readonly Dictionary<Type, List<Component>> DisabledComponents = [];

    public static bool AreComponentsEnabled<T>() where T : Component =>
        DisabledComponents.GetValueOrDefault(typeof(T)) is not { Count: > 0 };

    public static void EnableComponents<T>(bool enable) where T : Component
    {
        if (enable)
        {
            foreach (var component in DisabledComponents.GetValueOrDefault(typeof(T)) ?? [])
            {
                // Components destroyed in the meantime are skipped.
                if (component.IsAlive())
                    component.SceneObject.ActiveSelf = true;
            }

            DisabledComponents.Remove(typeof(T));
            return;
        }

        List<Component> found = [.. LoadedScenes.FindAll<T>()];
        // This deactivates the whole scene object, so its other components go off too.
        found.ForEach(static component => component.SceneObject.ActiveSelf = false);
        DisabledComponents[typeof(T)] = found;
    }

    /// <summary>
    /// Forgets the record without reactivating anything; the types then count as enabled.
    /// </summary>
    public static void ClearDisabledComponents() => DisabledComponents.Clear();

    public static bool IsServiceEnabled<T>(T service) where T : IBaseService => service.IsActive;

    public static void EnableService<T>(T service, bool enable) where T : IBaseService
    {
        // Keeps a running service from being started again, and a stopped one from being stopped
        // again.
        if (service.IsActive == enable)
            return;
        if (enable)
            service.Start();
        else
            service.Stop();
    }

    public static bool IsLayerEnabledInCamera(Camera? camera, int layer) => camera.IsAlive() && Layers.Contains(camera.CullingMask, layer);

    public static void SetLayerEnabledInCamera(Camera? camera, int layer, bool enabled)
    {
        if (!camera.IsAlive())
            return;
        // Only this layer's bits change; the other layers keep their setting.
        camera.CullingMask = enabled ? camera.CullingMask | Layers.MaskOf(layer) : camera.CullingMask & ~Layers.MaskOf(layer);
    }

    public static bool IsShadowsEnabled() => Lighting.Sun is { Shadows: not LightShadows.None };

    public static void SetShadowsEnabled(bool enabled)
    {
        // Enabling gives hard shadows, whatever kind was set before. Without a sun the call has no
        // effect.
        if (Lighting.Sun is { } sun)
            sun.Shadows = enabled ? LightShadows.Hard : LightShadows.None;
    }
}
