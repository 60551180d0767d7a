namespace Pallmere.Shared.Installing;

/// <summary>Provides the services in its members to all classes that ask for them with <see cref="InstallAttribute"/>.</summary>
public abstract class AssetInstaller : ConfiguredAsset
{
    private readonly HashSet<ConfiguredAsset> _allHandledAssets = [];
    private Dictionary<Type, object> _interfaceToObjectMap = [];

    public void FillDependenciesMapping()
    {
        _interfaceToObjectMap = [];
        foreach (var (binding, value, type) in Members())
            AddMapping(binding, value, type);
        _allHandledAssets.Clear();
    }

    public void AddMapping(BindInterfaceAttribute? interfaceAttribute, object? value, Type memberType)
    {
        if (interfaceAttribute?.InterfaceType is not { } bound)
            return;
        if (value == null)
            throw new NullReferenceException($"No instance of {bound.FullName} has been assigned to the Installer!");
        if (!bound.IsInstanceOfType(value))
            throw new InvalidCastException($"{memberType.FullName} does not implement interface {bound.FullName}");
        if (!_interfaceToObjectMap.TryAdd(bound, value))
            throw new NotSupportedException($"Interface {bound.FullName} cannot be bound twice");
    }

    /// <summary>Fills the marked fields of the root and, depth first, of every asset in its fields. Lists are skipped.</summary>
    public void RecursivelyInstallDependencies(ConfiguredAsset root)
    {
        if (!_allHandledAssets.Add(root))
            return;
        foreach (var field in InstallerHelper.FieldsOf(root.GetType()))
        {
            if (InstallerHelper.IsMarked(field))
            {
                field.SetValue(root, _interfaceToObjectMap.GetValueOrDefault(field.FieldType)
                    ?? throw new NullReferenceException(InstallerHelper.NotBound(field, root)));
            }

            if (field.GetValue(root) is ConfiguredAsset asset && asset.IsAlive())
                RecursivelyInstallDependencies(asset);
        }
    }

    /// <summary>
    /// Makes this installer provide the services of components. This works before any services are installed, so the first screens can open
    /// earlier.
    /// </summary>
    public void ServeComponents()
    {
        var known = new Dictionary<Type, object?>();
        ComponentInstaller.Serve(type => known.GetValueOrDefault(type) ?? (known[type] = FindOnly(type)));
    }

    private object? FindOnly(Type wanted)
    {
        var found = Members()
            .Where(member => wanted.IsInterface ? member.Binding?.InterfaceType == wanted : wanted.IsInstanceOfType(member.Value))
            .Select(static member => member.Value)
            .Distinct()
            .ToList();
        return found is [var only] ? only : null;
    }

    private IEnumerable<(BindInterfaceAttribute? Binding, object? Value, Type Type)> Members()
    {
        foreach (var field in InstallerHelper.FieldsOf(GetType()))
            yield return (InstallerHelper.BindingOf(field), field.GetValue(this), field.FieldType);
        foreach (var property in InstallerHelper.PropertiesOf(GetType()))
            yield return (InstallerHelper.BindingOf(property), property.GetValue(this), property.PropertyType);
    }
}
