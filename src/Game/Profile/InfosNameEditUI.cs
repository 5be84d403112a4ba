using QoCore.Dc;

/// <summary>The panel on which the player changes his name. It refuses some names itself, the server refuses others.</summary>
public sealed class InfosNameEditUI : Component
{
    const float TimeToSeeIt = 0.8f;

    public InputField m_InputField = null!;
    public Label m_InstructLabel = null!, m_Count = null!;
    public Image m_False = null!, m_True = null!;
    public QOButton m_ConfirmBtn = null!, m_CacnelBtn = null!;
    public InfosUI m_Panel = null!;

    /// <summary>What the new name costs, in diamonds.</summary>
    int m_Cost;
    string m_CurrentName = "", m_Written = "";

    static UserModel User => App.ModelManager.GetModel<UserModel>();

    static TblCommon Rules => ConfigConst.GetCommonConfig();

    protected override void Awake()
    {
        m_InputField.ValueChanged.Add(OnInput);
        m_InputField.Submit.Add(_ => ConfirmEdit());
    }

    protected override void OnEnable()
    {
        m_ConfirmBtn.Interactable = m_CacnelBtn.Interactable = true;
        HideMarks();
        m_InputField.Text = "";
        ShowCount();
        m_InputField.Focus();
        m_Cost = User.GetEditNameCost()?.Amount ?? 0;
        m_InstructLabel.Text = m_Cost > 0 ? App.LocalizeManager.GetText("change_name_instruct", m_Cost)
            : App.LocalizeManager.GetText("change_name_free_instruct");
        this.Hear("User:NameEditSuccess", OnSuccess);
        this.Hear("User:NameEditFailed", OnFailed);
        m_CurrentName = m_InputField.Placeholder!.Text = User.NickName;
        App.DCModel.CreateDcData<UserInfosNameModifyDCData>().oldName = m_CurrentName;
        App.DCModel.Send<UserInfosNameModifyDCData>();
    }

    void HideMarks() => m_False.Color = m_True.Color = Color.White with { A = 0 };

    /// <summary>The length of a text, in which wide characters, such as Chinese ones, count as two.</summary>
    public static int Weight(string text) => text.Sum(c => c > 0x7FF ? 2 : 1);

    void OnInput(string text)
    {
        HideMarks();
        if (Weight(text) > Rules.maxNameLength) m_InputField.Text = m_Written;
        else m_Written = text;
        ShowCount();
    }

    /// <summary>Shows how long the name is. After the server's answer a tick or a cross takes the place of this count.</summary>
    void ShowCount() => m_Count.Text = FormattableString.Invariant($"{Weight(m_InputField.Text)}/{Rules.maxNameLength}");

    public void ConfirmEdit()
    {
        string name = m_InputField.Text.Trim();
        m_CurrentName = User.NickName;
        if (name.Length == 0) Refuse("input_invaild", name, NameModifyFail.OTHER, empties: true);
        else if (name == m_CurrentName) Refuse("name_edit_same", name, NameModifyFail.OTHER, empties: true);
        else if (m_Cost > App.ModelManager.GetModel<UserAssetModel>().OwnDiamond) Refuse("need_res_2001002", name, NameModifyFail.RES);
        else if (name.Length > Rules.maxNameLength) Refuse("name_edit_length_over", name, NameModifyFail.LENGTH);
        else if (name.Length < Rules.minNameLength) Refuse("name_edit_length_noreach", name, NameModifyFail.LENGTH);
        else User.EditName(name);
    }

    void Refuse(string key, string name, NameModifyFail why, bool empties = false)
    {
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText(key));
        if (empties) m_InputField.Text = "";
        m_InputField.Focus();
        DCModifyFail(name, why);
    }

    void OnSuccess(object?[] args)
    {
        m_ConfirmBtn.Interactable = m_CacnelBtn.Interactable = false;
        var dc = App.DCModel.CreateDcData<UserInfosNameModifyResultDCData>();
        (dc.newName, dc.result) = (User.NickName, NameModifyResult.Success);
        App.DCModel.Send<UserInfosNameModifyResultDCData>();
        m_Count.Text = "";
        m_True.GetComponent<QOAnimator>()!.Play("Confirm");
        App.GameUIManager.ShowToast(App.LocalizeManager.GetText("name_edit_success"));
        this.After(TimeToSeeIt, m_Panel.BackFromNameEdit);
    }

    void OnFailed(object?[] args)
    {
        int code = args.ElementAtOrDefault(0) is int number ? number : -1;
        ServerError.Toast(code);
        DCModifyFail(m_InputField.Text, code switch
        {
            Codes.TooPoor => NameModifyFail.RES,
            Codes.NameContent => NameModifyFail.CONTENT,
            Codes.NameLength => NameModifyFail.LENGTH,
            _ => NameModifyFail.OTHER,
        });
        m_InputField.Text = "";
        m_InputField.Focus();
        m_Count.Text = "";
        m_False.Color = Color.White;
    }

    void DCModifyFail(string name, NameModifyFail why)
    {
        var result = App.DCModel.CreateDcData<UserInfosNameModifyResultDCData>();
        (result.newName, result.result) = (name, NameModifyResult.FAIL);
        App.DCModel.Send<UserInfosNameModifyResultDCData>();
        var failure = App.DCModel.CreateDcData<UserInfosNameModifyFailedDCData>();
        (failure.newName, failure.oldName, failure.result) = (name, m_CurrentName, why);
        App.DCModel.Send<UserInfosNameModifyFailedDCData>();
    }
}
