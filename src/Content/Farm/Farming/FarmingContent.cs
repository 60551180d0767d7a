using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Farm.CropFarmingState;

namespace Pallmere.Content.Farm;

/// <summary>Adds the plots, their crops, and the mode in which the player works on them.</summary>
internal static class FarmingContent
{
    public static void AddTo(ContentBuilder content)
    {
        AddMode(content);
        content.Objects.SetKind(ZoneArchetype.FarmPlotType, ObjectKinds.Field(content.Sounds.Effects));
        content.Objects.Add(FarmPlot, static () => Plantable(FieldModels.FarmPlot));
        content.Objects.Add(GreenHouse, static () => Plantable(FieldModels.GreenHouse));

        AddCrop(content, Wheat, FieldModels.Wheat, VisualEffects.Chaff, bend: 0.7f);
        AddCrop(content, Peas, FieldModels.Peas, VisualEffects.Leaves, bend: 0.4f);
        AddCrop(content, Corn, FieldModels.Corn, VisualEffects.Chaff, bend: 0.45f);
        AddCrop(content, Sugarcane, FieldModels.Sugarcane, VisualEffects.Leaves, bend: 0.5f);
        AddCrop(content, Tomatoes, FieldModels.Tomatoes, VisualEffects.Leaves, bend: 0.25f);
        AddCrop(content, Pumpkin, FieldModels.Pumpkin, VisualEffects.Clods, bend: 0.1f);
    }

    private static void AddMode(ContentBuilder content)
    {
        var farming = content.Services.CropFarmingState = new CropFarmingState
        {
            FarmingActionPanelViewType = UiViewTypes.Get(nameof(FarmingActionPanelView)),
            SoftCurrencyShopViewType = UiViewTypes.Get("CoinShopView"),
            AnimalFeederFillViewType = UiViewTypes.Get("AnimalFeederFillView"),
            TouchRadius = 0.12f,
            CheckBetweenSwipePositions = true,
            // The panel is at the lower edge, and dragging a tool out of it must not move the camera.
            MoveModeDeadZone = 0.85f,
            // If the camera moved faster, a player who sows along the edge of the window would lose sight of the field.
            MoveModePace = 0.2f,
        };
        content.Hud.Mode("CropFarming", farming).KeepsTopHud().On<StartCropFarmingAction>(
            start => farming.SetupData(start.InitialEntity),
            start => farming.GetModeForEntity(start.InitialEntity) != CropFarmingMode.Invalid);
    }

    private static void AddCrop(
        ContentBuilder content, Key crop, CropLook look, VisualEffectDefinition harvest, float bend) =>
        content.Assets.Add(AssetCategory.CropSettings, crop, () => new FarmPlotCropSettings
        {
            PlantType = crop,
            GrowingMeshes = [.. Enumerable.Range(0, Crops.RipeStep).Select(look.MeshAt)],
            FullGrownMesh = look.MeshAt(Crops.RipeStep),
            CropsMaterial = Materials.Crop.Copy(),
            HarvestParticleEffect = harvest,
            CropsPerLine = look.PerLine,
            CropWidth = look.Scale,
            CropHeight = look.Scale * 1.1f,
            CropGrowAreaRatio = 1,
            CropRotationVariation = 0.07f,
            CropPositionVariation = 0.3f,
            CropHeightVariation = 0.1f,
            CropVariationColor = Palette.Straw.WithAlpha(0.35f),
            CropBendStrength = bend,
        });

    private static SceneObject Plantable(ModelKit kit)
    {
        var plot = kit.Make();
        var bed = new SceneObject("Bed", plot) { Transform = { LocalPosition = new Vector3(0, FieldModels.SoilHeight, 0) } };
        bed.Add(new FarmPlotCropRenderView
        {
            Plants = new SceneObject("Plants", bed).Add<InstancedRenderer>(),
            GachaBoostEffect = VisualEffects.Lasting(VisualEffects.Sparkle, bed).SceneObject,
        });
        return plot;
    }
}
