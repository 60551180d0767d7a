namespace Pallmere.Game.Story;

/// <summary>Plays the upgrades of progression buildings.</summary>
public interface IVisualProgressionUpgradeService : IBaseService
{
    void SetSelectedBuilding(ZoneTypeNames.Key buildingType);

    ZoneTypeNames.Key GetSelectedBuilding();

    void MoveCameraToBuilding(ZoneTypeNames.Key buildingType);

    void PlayBuildingUnlockAnimation(ZoneTypeNames.Key buildingType);

    void PlayBuildingUpgradeAnimation(ZoneTypeNames.Key buildingType);

    /// <summary>Schedules the last step of a landmark whose missing piece is found.</summary>
    void BringPieceHome(ZoneTypeNames.Key buildingType);

    /// <summary>From a landmark to where the camera aims when it shows it.</summary>
    Vector3 CameraMoveOffset { get; }
}

public readonly record struct UnlockVisualProgressionBuildingAction(ZoneTypeNames.Key BuildingType) : IMessage;

public readonly record struct UpgradeVisualProgressionBuildingAction(ZoneTypeNames.Key BuildingType) : IMessage;

/// <summary>The scene of a step is over.</summary>
public readonly record struct FinishedBuildingUpgradeAnimationEvent : IMessage;
