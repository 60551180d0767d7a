namespace Pallmere.Game.Story;

/// <summary>Shows the upgrades of landmarks.</summary>
public interface IVisualProgressionUpgradeService : IBaseService
{
    void SetSelectedBuilding(Key buildingType);

    Key GetSelectedBuilding();

    void MoveCameraToBuilding(Key buildingType);

    void PlayBuildingUnlockAnimation(Key buildingType);

    void PlayBuildingUpgradeAnimation(Key buildingType);

    /// <summary>Schedules the last step of a landmark after its missing piece was found.</summary>
    void BringPieceHome(Key buildingType);

    /// <summary>The vector from a landmark to the point that the camera looks at when it shows the landmark.</summary>
    Vector3 CameraMoveOffset { get; }
}

public readonly record struct UnlockVisualProgressionBuildingAction(Key BuildingType) : IMessage;

public readonly record struct UpgradeVisualProgressionBuildingAction(Key BuildingType) : IMessage;

/// <summary>Published when the scene of a step has ended.</summary>
public readonly record struct FinishedBuildingUpgradeAnimationEvent : IMessage;
