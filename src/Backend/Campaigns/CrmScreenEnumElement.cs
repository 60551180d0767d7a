namespace Pallmere.Backend.Campaigns;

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
