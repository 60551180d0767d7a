/*
 * Registers dynamite with the content builder: its behaviour, its models, the mode for placing it
 * and its HUD elements. The object kind and the placing mode share one explosion config, so a
 * change to it affects both.
 */
namespace Pallmere.Content.World;

internal static class DynamiteContent
{
    public static void AddTo(ContentBuilder content)
    {
        var blast = new ExplosionEffectConfig
        {
            ExplosionEffect = VisualEffects.Explosion,
            ExplosionEffectScale = 0.25f,
            ScaleExplosionEffectByDynamiteRadius = true,
            ExplosionAudio = content.Sounds.Effects.Explosion,
        };
        content.Objects.SetKind(ZoneArchetype.DynamiteType, ObjectKinds.Dynamite(blast));
        content.Objects.Add(Key.DynamiteRegular, static () => Enlarged(TreasureModels.Dynamite.Make()));
        content.Objects.Add(Key.DynamitePremiumSmall, TreasureModels.PowderKeg);
        content.Objects.Add(Design.NewKeys.DenseRock, ObstacleModels.DenseRock);
        // The arrow and the thresholds for moving come from build mode, so changing them there
        // changes this mode too.
        content.Hud.Mode("PlaceDynamite", new PlaceDynamiteState
        {
            ConfirmationPanelViewType = UiViewTypes.Get(nameof(ConfirmPanelView)),
            ArrowPrefabReference = BuildModeContent.ArrowPrefab,
            ExplosionEffectConfig = blast,
            MoveModeDeadZone = BuildModeContent.CalmMiddle,
            MinMoveModePower = BuildModeContent.LeastPush,
        }).On<DynamiteHudClickedEvent>();
        // The mask removes both rift stages from Away, so the element isn't registered for them.
        content.Hud.Element(nameof(DynamiteHudView)).On(HudStages.Away & ~(HudStages.Rift | HudStages.RiftTreasure));
        content.Hud.Element(nameof(DynamiteShopHudView)).On(HudStages.Exploration);
    }

    /// <summary>Enlarges the model. It covers only one cell, but must be visible among rocks.</summary>
    private static SceneObject Enlarged(SceneObject model)
    {
        // Scales all three axes alike, which keeps the proportions.
        model.Transform.LocalScale = new Vector3(1.7f);
        return model;
    }
}
