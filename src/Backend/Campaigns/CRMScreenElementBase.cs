using Pallmere.Engine.Canvas.Typography;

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
