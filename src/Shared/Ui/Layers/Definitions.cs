namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Names a screen. A definition is only itself: two with the same content are two screens.</summary>
public interface IUiDefinition
{
    OpenBehaviour OpenBehaviour { get; }
}

/// <summary>What a screen is told when it opens.</summary>
public interface IUiData;

/// <summary>What happens when a screen is asked to open again.</summary>
public enum OpenBehaviour
{
    /// <summary>There is one; it gets the new data.</summary>
    Modal = 0,
    /// <summary>There is one; it shows the next data when it has closed.</summary>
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
    /// <summary>From the camera to the first layer, less one step.</summary>
    public float StartPlaneDistance { get; set; } = 1;

    /// <summary>Half of it is shared out among the screens of a layer.</summary>
    public float PlaneDistanceBetweenLayerOrdinals { get; set; } = 1;

    /// <summary>How many sorting orders a layer has for itself.</summary>
    public int MaxAmountOfChildrenPerLayer { get; set; } = 100;

    public bool AssignCanvasSortingOrder { get; set; } = true;
}

[LoggerTag]
public enum UiServiceLoggerTags
{
    UiService_UiService = 0,
}
