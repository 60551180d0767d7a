using Pallmere.Engine.Canvas.Pictures;
using Pallmere.Engine.Canvas.Typography;
using Pallmere.Engine.Canvas.Widgets;

namespace Pallmere.Backend.Campaigns;

/// <summary>A part of a prepared screen that a campaign fills.</summary>
public abstract class CRMScreenElementBase : Component
{
    public string CrmId = "";

    /// <summary>Hidden unless the campaign has something for it.</summary>
    public bool Optional;

    /// <summary>A campaign's text comes from outside, so it can't bring tags.</summary>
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

/// <summary>Lies on a button that has a label inside.</summary>
public sealed class CrmScreenButtonElement : CRMScreenElementBase
{
    private Action? _callToAction;

    public Button ButtonWidget => Get<Button>()!;

    /// <summary>The action takes the place of the last campaign's.</summary>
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

/// <summary>Shows those of its children that stand for the campaign's value.</summary>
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

/// <summary>A place that is only switched on. A game may derive from it to show an offer there.</summary>
public class CrmScreenOfferElement : CRMScreenElementBase
{
    public virtual void LoadData(OfferComponentVO data) { }
}
