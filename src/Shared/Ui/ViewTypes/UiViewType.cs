namespace Pallmere.Shared.Ui.ViewTypes;

/// <summary>Names a screen of the game: where it opens, how, and from which template.</summary>
public class UiViewType : ConfiguredAsset, IUiDefinition
{
    public LayerType LayerType { get; set; }

    public OpenBehaviour OpenBehaviour { get; set; }

    public override string ToString() => Name;
}
