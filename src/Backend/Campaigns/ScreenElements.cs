using Pallmere.Engine.Canvas.Pictures;
using Pallmere.Engine.Canvas.Typography;
using Pallmere.Engine.Canvas.Widgets;

namespace Pallmere.Backend.Campaigns;

/// <summary>An element of a prepared screen that a campaign can fill.</summary>
public abstract class CRMScreenElementBase : Component
{
    public string CrmId = "";

    /// <summary>Whether the element is hidden unless the campaign has content for it.</summary>
    public bool Optional;

    /// <summary>Shows a text without reading tags, because texts of campaigns come from outside.</summary>
    protected static void ShowPlain(Label label, string text)
    {
        label.HasTags = false;
        label.Text = text;
    }
}

public sealed class CrmScreenTextElement : CRMScreenElementBase
{
    public void LoadData(string text) => ShowPlain(Get<Label>()!, text);
}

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

public sealed class CrmScreenImageElement : CRMScreenElementBase
{
    public void LoadData(ImageComponentVO data) => Get<Image>()!.Sprite = data.LoadedImage?.Image;
}

/// <summary>Shows only those of its children that belong to the campaign's value.</summary>
public sealed class CrmScreenEnumElement : CRMScreenElementBase
{
    public void LoadData(EnumComponentVO data)
    {
        foreach (var child in SceneObject.Children)
        {
            if (child.Get<CRMScreenEnum>() is { } option)
                child.ActiveSelf = option.Value == data.Value;
        }
    }
}

public sealed class CRMScreenEnum : Component
{
    public string Value = "";
}

/// <summary>An element that is only shown or hidden. A game can derive a class from it to show an offer there.</summary>
public class CrmScreenOfferElement : CRMScreenElementBase
{
    public virtual void LoadData(OfferComponentVO data) { }
}
