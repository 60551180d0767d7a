using Pallmere.Engine.Canvas.Typography;
using Pallmere.Engine.Canvas.Widgets;

namespace Pallmere.Backend.Campaigns;

/// <summary>Fills the button on the same object, which has a label inside.</summary>
public sealed class CrmScreenButtonElement : CRMScreenElementBase
{
    private Action? _callToAction;

    public Button ButtonWidget => Get<Button>()!;

    /// <summary>Sets the button's text and action, in place of those of the last campaign.</summary>
    public void LoadData(string title, Action callToAction)
    {
        ShowPlain(SceneObject.GetInChildren<Label>()!, title);
        if (_callToAction != null)
            ButtonWidget.Clicked.Remove(_callToAction);
        ButtonWidget.Clicked.Add(_callToAction = callToAction);
    }
}
