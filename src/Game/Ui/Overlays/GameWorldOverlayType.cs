namespace Pallmere.Game.Ui;

public sealed partial class GameWorldOverlayService
{
    public enum GameWorldOverlayType
    {
        EnergyCost = 0,
        FinishedProductions = 1,
        AnimalFeedback = 2,
        ChestIndicator = 3,
        CollectionComplete = 4,
        SeedActionFeedback = 5,
        DeductionFeedback = 6,
        WorkersBuildingInfo = 7,
        LiftUpArrow = 8,
        PremiumCost = 9,
        NpcHomeNoNpcAssigned = 10,
        ConversionBlimp = 14,
        VideoAdBlimp = 15,
        UpgradeableLimitedProductionBuildingUpgrade = 16,
        WorldPuzzlePiece = 17,
        WaitingSpinner = 18,
        DialogCallout = 22,
        ChestEncounter = 23,
        RiftEnergyCost = 24,
        StageResourceLootBoost = 25,
        VisualProgressionBuildingBubble = 26,
        ConstructionStep = 27,
        MultipleAction = 28,
        BoatSignboard = 29,
        VideoAdTimer = 30,
        FuelNeeded = 31,
    }
}
