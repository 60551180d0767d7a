namespace Pallmere.Shared.Ui.ViewTypes;

/// <summary>Names a screen of the game: where it opens, how, and from which template.</summary>
public class UiViewType : ConfiguredAsset, IUiDefinition
{
    public LayerType LayerType { get; set; }

    /// <summary>None for a screen that has no template yet.</summary>
    public PrefabAssetReference PrefabAssetReference { get; set; } = new();

    public bool HasTemplate => !AssetReference.IsNotSet(PrefabAssetReference);

    public OpenBehaviour OpenBehaviour { get; set; }

    public override string ToString() => Name;
}

/// <summary>For view types that tools make.</summary>
[Spare]
public class NonSerializedUiViewType : UiViewType;
