namespace Pallmere.Pipeline;

/// <summary>A piece of content described by its game values alone. Its names and its footprint are data that a container holds.</summary>
public abstract class TemplateToolType : ConfiguredAsset
{
    /// <summary>What stands between the lines of a list in a description.</summary>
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

public interface ITemplateToolData
{
    void Validate(TemplateToolType template, TemplateToolValidationReport report);
}

/// <summary>A template that stands for a new type key.</summary>
public interface ITemplateToolZoneKeyType
{
    ZoneArchetype TargetArchetype { get; }
}

internal interface IDescribed
{
    string GetGeneratedDescription();
}

/// <summary>Names a type that exists already, or the template that will make it. The one that exists wins.</summary>
public record struct TemplateToolZoneKeyParameter<TExisting, TTemplate>(TExisting? Existing = null, TTemplate? Template = null)
    where TExisting : ZoneKeyData
    where TTemplate : TemplateToolType
{
    public readonly bool IsSet => Existing is not null || Template is not null;

    public static implicit operator TemplateToolZoneKeyParameter<TExisting, TTemplate>(TExisting existing) => new(existing);

    public static implicit operator TemplateToolZoneKeyParameter<TExisting, TTemplate>(TTemplate template) => new(Template: template);

    public readonly string GetGeneratedDescription() => Existing?.Name ?? Template?.Name ?? "Not set";
}
