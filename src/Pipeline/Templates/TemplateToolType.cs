namespace Pallmere.Pipeline;

/// <summary>A piece of content that is described only by its game values. Its names and its footprint are data in a container.</summary>
public abstract class TemplateToolType : ConfiguredAsset
{
    /// <summary>Separates the lines of a list in a description.</summary>
    internal const string Bullet = "\n* ";

    public abstract ITemplateToolData CreateData();

    public abstract bool IsCorrectDataType(ITemplateToolData? data);

    public virtual string GetGeneratedDescription() => "";

    public abstract TemplateToolValidationReport Validate();
}

public abstract class TemplateToolType<TData> : TemplateToolType where TData : struct, ITemplateToolData
{
    public override ITemplateToolData CreateData() => new TData();

    public override bool IsCorrectDataType(ITemplateToolData? data) => data is TData;

    public override TemplateToolValidationReport Validate()
    {
        var report = new TemplateToolValidationReport();
        Validate(new TemplateChecks(this, report));
        return report;
    }

    private protected abstract void Validate(TemplateChecks check);
}

/// <summary>A template for a new type key.</summary>
public interface ITemplateToolZoneKeyType
{
    ZoneArchetype TargetArchetype { get; }
}

internal interface IDescribed
{
    string GetGeneratedDescription();
}
