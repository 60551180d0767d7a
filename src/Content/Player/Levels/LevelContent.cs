/*
 * Sets how a new building is revealed: a sparkle at five times its size, a sound and a zoom
 * distance.
 */
namespace Pallmere.Content.Player;

internal static class LevelContent
{
    public static void AddTo(ContentBuilder content) => content.Services.NewBuildingReveal = new NewBuildingReveal
    {
        RevealBuildingEffect = VisualEffects.Sparkle,
        EffectScale = 5,
        RevealBuildingSound = content.Sounds.Effects.BuildingFinished,
        FocusNewBuildingZoomDistance = 34,
    };
}
