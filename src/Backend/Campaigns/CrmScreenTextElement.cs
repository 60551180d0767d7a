/*
 * Shows a plain text in the label, which must be on the same object.
 */
using Pallmere.Engine.Canvas.Typography;

namespace Pallmere.Backend.Campaigns;

public sealed class CrmScreenTextElement : CRMScreenElementBase
{
    public void LoadData(string text) => ShowPlain(Get<Label>()!, text);
}
