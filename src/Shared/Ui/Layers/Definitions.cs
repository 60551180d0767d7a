namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Identifies a screen. Definitions are compared by reference, so two with the same content are two screens.</summary>
public interface IUiDefinition
{
    OpenBehaviour OpenBehaviour { get; }
}

/// <summary>The data that a screen gets when it opens.</summary>
public interface IUiData;

/// <summary>What happens when a screen that is open is opened again.</summary>
public enum OpenBehaviour
{
    /// <summary>The open screen gets the new data.</summary>
    Modal = 0,
    /// <summary>The screen opens again with the new data after it has been closed.</summary>
    Queued = 1,
    /// <summary>Another copy opens in front.</summary>
    Stacked = 2,
}

public sealed class AssetNameUiDefinition(string assetName, OpenBehaviour openBehaviour = OpenBehaviour.Modal) : IUiDefinition
{
    public string AssetName { get; } = assetName;

    public OpenBehaviour OpenBehaviour { get; } = openBehaviour;

    public override string ToString() => AssetName;
}

public sealed class UiServiceSettings
{
    /// <summary>The distance from the camera to the first layer, minus one step.</summary>
    public float StartPlaneDistance { get; set; } = 1;

    /// <summary>The distance between two layers. The screens of a layer share half of it.</summary>
    public float PlaneDistanceBetweenLayerOrdinals { get; set; } = 1;

    /// <summary>The number of sorting orders that are reserved for each layer.</summary>
    public int MaxAmountOfChildrenPerLayer { get; set; } = 100;

    public bool AssignCanvasSortingOrder { get; set; } = true;
}

[LoggerTag]
public enum UiServiceLoggerTags
{
    UiService_UiService = 0,
}
