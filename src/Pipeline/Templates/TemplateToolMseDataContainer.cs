namespace Pallmere.Pipeline;

/// <summary>The templates of a multi-stage event.</summary>
public sealed class TemplateToolMseDataContainer : TemplateToolDataContainer
{
    public List<TemplateToolMseStage> Stages = [];

    public override IEnumerable<object> GetMainObjects() => Stages;
}
