namespace Pallmere.Shared.Ui.ViewTypes;

/// <summary>Identifies a screen of the game, with its layer, its behaviour and its template.</summary>
public class UiViewType : ConfiguredAsset, IUiDefinition
{
    public LayerType LayerType { get; set; }

    /// <summary>The template, or an empty reference for a screen that has none yet.</summary>
    public PrefabAssetReference PrefabAssetReference { get; set; } = new();

    public bool HasTemplate => !AssetReference.IsNotSet(PrefabAssetReference);

    public OpenBehaviour OpenBehaviour { get; set; }

    public override string ToString() => Name;
}

/// <summary>A view type that tools create.</summary>
[Spare]
public class NonSerializedUiViewType : UiViewType;
