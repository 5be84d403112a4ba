using System.Globalization;

/// <summary>
/// A line with an attribute's name, its value and what the next level adds. While the info button is held, it explains the attribute instead.
/// </summary>
public sealed class EquipUIDetailAttr : Component
{
    public AlterableImage m_Frame = null!;
    public Image m_IconAttr = null!;
    public Label m_TxtAttrName = null!, m_TxtAttrCur = null!, m_TxtAttrDelta = null!, m_TxtAttrDesc = null!;
    public SceneObject m_TransAttr = null!, m_TransDesc = null!;

    /// <summary>Colours for a value that the next level raises, and for one that it lowers.</summary>
    public Color m_GainColor, m_LossColor;

    /// <summary>Whether the value is higher than on the level before.</summary>
    public bool HasGrown { get; set; }

    public void Refresh(int attrType, float cur, float next)
    {
        string type = attrType.ToString(CultureInfo.InvariantCulture);
        float delta = next - cur;
        m_IconAttr.SetPicture($"{Assets.Root}Textures/EquipAttrIcon/icon{attrType}.png");
        m_TxtAttrCur.Text = cur.ToString(CultureInfo.InvariantCulture);
        m_TxtAttrDelta.Text = delta == 0 ? "" : delta.ToString("+0.#;-0.#;0", CultureInfo.InvariantCulture);
        m_TxtAttrDelta.Color = delta < 0 ? m_LossColor : m_GainColor;
        m_Frame.Alter(delta == 0 ? 0 : 1);
        m_TxtAttrDesc.SetKey("equipui_attr_" + type);
        m_TxtAttrName.SetKey("equipui_name_" + type);
    }

    public void ShowValue() => Show(value: true);

    public void ShowDesc() => Show(value: false);

    void Show(bool value)
    {
        m_TransAttr.SetActive(value);
        m_TransDesc.SetActive(!value);
    }
}
