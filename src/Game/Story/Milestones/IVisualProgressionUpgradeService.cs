namespace Pallmere.Game.Story;

/// <summary>Plays the upgrades of progression buildings.</summary>
public interface IVisualProgressionUpgradeService : IBaseService
{
    void SetSelectedBuilding(Key buildingType);

    Key GetSelectedBuilding();

    void MoveCameraToBuilding(Key buildingType);

    void PlayBuildingUnlockAnimation(Key buildingType);

    void PlayBuildingUpgradeAnimation(Key buildingType);

    /// <summary>Schedules the last step of a landmark whose missing piece is found.</summary>
    void BringPieceHome(Key buildingType);

    /// <summary>From a landmark to where the camera aims when it shows it.</summary>
    Vector3 CameraMoveOffset { get; }
}

public readonly record struct UnlockVisualProgressionBuildingAction(Key BuildingType) : IMessage;

public readonly record struct UpgradeVisualProgressionBuildingAction(Key BuildingType) : IMessage;

/// <summary>The scene of a step is over.</summary>
public readonly record struct FinishedBuildingUpgradeAnimationEvent : IMessage;
