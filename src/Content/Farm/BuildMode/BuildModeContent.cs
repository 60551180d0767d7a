namespace Pallmere.Content.Farm;

/// <summary>Adds the three modes for building, and the ways to enter them.</summary>
internal static class BuildModeContent
{
    /// <summary>The share of the distance from the middle of the window to its edge in which a drag doesn't move the camera.</summary>
    public const float CalmMiddle = 0.7f;
    public const float LeastPush = 0.1f;

    public static PrefabAssetReference ArrowPrefab { get; } = new() { GUID = "BuildMode/Arrow" };

    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        var sounds = content.Sounds.Effects;
        var panel = UiViewTypes.Get("ConfirmPanelView");
        Catalogue.Add(ArrowPrefab.GUID!, static () => new Template(Arrow));
        var assets = new GridModeAssets
        {
            GridPrefabReference = Prefab("Grid", Grid),
            ArrowPrefab = ArrowPrefab,
            ConfirmationPanelViewType = panel,
            ConstructEffect1X1 = VisualEffects.SetDown[0],
            ConstructEffect3X3 = VisualEffects.SetDown[1],
            ConstructEffect5X5 = VisualEffects.SetDown[2],
            ConstructEffect7X7 = VisualEffects.SetDown[3],
            PlaceSound = sounds.BuildingPlaced,
            RefuseSound = sounds.Refuse,
        };
        var place = new PlaceBuildingState { Assets = assets, MoveModeDeadZone = CalmMiddle, MinMoveModePower = LeastPush };
        var move = new MoveBuildingState { Assets = assets, MoveModeDeadZone = CalmMiddle, MinMoveModePower = LeastPush };
        var animal = new PlaceAnimalState
        {
            ConfirmationPanelViewType = panel, AnimalHeight = 1, PlaceSound = sounds.BuildingPlaced,
            GroundSpritePrefabReference =
                Prefab("Landing spot", static () => Kinds.Thing("Landing spot", BuildModeModels.LandingSpot, isOnGround: false)),
        };

        string[] menus = [hud.Screen("MarketScreenView").View.Name, hud.Screen("RewardOverviewScreenView").View.Name];
        hud.Mode("PlaceBuilding", place)
            .On<BuildMenuItemClickedEvent>(item => place.Init(item.ItemType, item.PlaceFromRewards), item => !IsAnimal(item), menus);
        hud.Mode("PlaceAnimal", animal).On<BuildMenuItemClickedEvent>(item => animal.SetAnimalToBuild(item.ItemType), IsAnimal, menus);
        hud.Mode("MoveBuilding", move).WithView("MoveModeView").On<MoveBuildingState.EnterMoveModeForEntityAction>(move.StartWith);
    }

    /// <summary>Lets a long press lift objects wherever the move button is available.</summary>
    public static GameWorldInteractionState LiftingAtHome(this GameWorldInteractionState exploring, ContentBuilder content)
    {
        content.Hud.DuringMainHud(() =>
        {
            if (content.Services.ZoneInfoService.Player.Stage.CurrentStage == EntityIdConstants.HomeStage)
                exploring.EnableMoveModeOnLongPress();
        }, exploring.DisableMoveModeOnLongPress);
        return exploring;
    }

    private static bool IsAnimal(BuildMenuItemClickedEvent item) => ZoneKeyLookUp.HasArchetypeType(item.ItemType, ZoneArchetype.Animals);

    private static PrefabAssetReference Prefab(string name, Func<SceneObject> make)
    {
        var reference = new PrefabAssetReference { GUID = $"BuildMode/{name}" };
        Catalogue.Add(reference.GUID, () => new Template(make));
        return reference;
    }

    /// <summary>Creates the ground for the pointer, which is much larger than the cells.</summary>
    private static SceneObject Grid()
    {
        var grid = new SceneObject("Building grid") { Layer = WorldLayers.Grid };
        grid.Add(new BuildingGridView { GridMaterial = Materials.Grid });
        grid.Add(new BoxCollider { IsTrigger = true, Center = new Vector3(0, -0.5f, 0), Size = new Vector3(400, 1, 400) });
        return grid;
    }

    private static SceneObject Arrow()
    {
        var arrow = Kinds.Thing("Selection arrow", BuildModeModels.Arrow, isOnGround: false);
        arrow.Layer = WorldLayers.BuildingHighlight;
        return arrow;
    }
}
