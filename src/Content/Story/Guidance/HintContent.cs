/*
 * Sets up the hint service with the particle prefab of the hidden treasure effect.
 */
namespace Pallmere.Content.Story;

internal static class HintContent
{
    public static void AddTo(ContentBuilder content) =>
        content.Services.HintService = new HintService { ParticleAssetReference = VisualEffects.HiddenTreasure.ParticleEffectPrefab! };
}
